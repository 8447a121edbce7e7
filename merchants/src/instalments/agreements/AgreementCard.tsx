/*
 * Shows one purchase that is paid bit by bit, to its seller or its buyer: the goods, the money so
 * far, the deadline and the buttons that lead on. agreementRules decides by agreement and side
 * what is shown of the remaining sum and the deadline. Changes are left to ManageAgreement, which
 * gets the same props; the card calls no write itself.
 */
import { Button, Card, countOf, formatDeadline, Stack, ThemedText } from '@marevo/ui';
import { PaidBar } from '@marevo/ui/PaidBar';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import { exactUgx, progress } from '../instalmentMoney';
import { paymentLabel } from '../paymentLabel';
import { agreementRules } from './agreementRules';
import { type AgreementPart, ManageAgreement } from './ManageAgreement';
import { StockHolds } from './StockHolds';

/** One purchase that is paid bit by bit. */
export function AgreementCard(props: AgreementPart) {
  const { agreement, side } = props;
  // `items` may hold fewer lines than itemCount says: with 3 lines and a count of 5, an extra line
  // speaks of the 2 that are not listed.
  const { items, itemCount, total, paid, remaining, purchaseOrderId, orderId } = agreement;
  // The side also picks the link: a buyer goes to the purchase order and a seller to the order,
  // each only if the agreement has that id.
  const { open } = useMerchantNavigation();
  // This deadline comes from the rules and not straight from the agreement, so the line is left
  // out whenever they give none.
  const { showsRemaining, deadline } = agreementRules(agreement, side);
  // Stays undefined for an agreement without items, where reading the name directly would throw.
  const about = items[0]?.name;
  return (
    <Card>
      <Stack gap={3} evenButtons>
        <Stack gap={1}>
          {items.map(({ quantity, name }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be the same, and none has a state
            <ThemedText key={index} variant="heading" accessibilityRole="text">
              {`${quantity} × ${name}`}
            </ThemedText>
          ))}
          {itemCount > items.length && (
            <ThemedText>{`And ${countOf(itemCount - items.length, 'more item')}`}</ThemedText>
          )}
          <ThemedText tone="muted">{paymentLabel(agreement.state, agreement.stockProblem)}</ThemedText>
        </Stack>
        <Stack gap={1}>
          <ThemedText>{`Item total: ${exactUgx(total)}`}</ThemedText>
          <ThemedText variant="subheading">{`Paid: ${exactUgx(paid)}`}</ThemedText>
          {showsRemaining && <ThemedText>{`Remaining: ${exactUgx(remaining)}`}</ThemedText>}
        </Stack>
        <PaidBar percent={progress(paid, total)} />
        {deadline && <ThemedText>{`Finish by ${formatDeadline(deadline)}`}</ThemedText>}
        {side === 'seller' && <StockHolds agreement={agreement} />}
        <ManageAgreement {...props} />
        {side === 'buyer' && purchaseOrderId && (
          <Button
            variant="secondary"
            about={about}
            onPress={() => open('PurchaseOrder', { id: purchaseOrderId, side: 'BUYER' })}
          >
            See purchase order
          </Button>
        )}
        {side === 'seller' && orderId && (
          <Button variant="secondary" about={about} onPress={() => open('OrderDetail', { orderId })}>
            See order
          </Button>
        )}
        <Button variant="secondary" about={about} onPress={() => open('Help')}>
          Get help
        </Button>
      </Stack>
    </Card>
  );
}
