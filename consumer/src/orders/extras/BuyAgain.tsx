import {
  AnswerAlert,
  Button,
  Card,
  countOf,
  formatUgx,
  InlineAlert,
  IntoView,
  QueryState,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useMayBePaidYet } from '../../payments/useMayBePaidYet';
import type { ReorderItem } from '../../records/orders/orderExtras';
import { withVariant } from '../../texts/withVariant';
import { Muted } from '../Muted';
import { CHECK_EARLIER_PAYMENT } from '../payingDoubt';
import { useBuyAgain } from './useBuyAgain';

interface BuyAgainProps {
  orderId: string;
  /** Set above the ways to pay this order. Once the same was bought again, only the answer to that stays there. */
  insteadOfPaying?: boolean;
  onOpenCart: () => void;
}

/** Puts the items of an order into the cart again, after a look at what they cost today. */
export function BuyAgain({ orderId, insteadOfPaying = false, onOpenCart }: BuyAgainProps) {
  const again = useBuyAgain(orderId, insteadOfPaying);
  const { isAsked, ask, preview, outcome, count, held, more, canAdd, isAdding, add, isOver, cartSeen } = again;
  const mayBePaidYet = useMayBePaidYet(orderId);
  if (isOver) return null;
  if (!isAsked) {
    return (
      <Button block variant="secondary" icon="refresh" onPress={ask}>
        Buy again
      </Button>
    );
  }
  const isOffered = outcome.state === 'none' || outcome.state === 'refused';
  return (
    <IntoView on={Number(preview.isSuccess)}>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="heading">Buy again</ThemedText>
          {mayBePaidYet && <InlineAlert tone="warning">{CHECK_EARLIER_PAYMENT}</InlineAlert>}
          {preview.isPaused && <ThemedText tone="muted">Waiting for a connection.</ThemedText>}
          <QueryState query={preview} skeletonRows={1} compact>
            {({ message, notice, summary, items }) => (
              <>
                <ThemedText>{message}</ThemedText>
                {notice && <ThemedText tone="muted">{notice}</ThemedText>}
                {items.map((item) => (
                  <ReorderRow key={item.key} item={item} />
                ))}
                {'problem' in outcome && <AnswerAlert tone="alert">{outcome.problem}</AnswerAlert>}
                {outcome.state === 'added' && (
                  <AnswerAlert tone={outcome.isAny ? 'success' : 'info'}>
                    {`${outcome.result.message} ${outcome.result.next}`}
                  </AnswerAlert>
                )}
                {outcome.state === 'added' &&
                  outcome.result.skipped?.map(({ key, name, message: reason }) => (
                    <ThemedText
                      key={key}
                      variant="bodySmall"
                    >{`${name}: ${reason || 'Not available now.'}`}</ThemedText>
                  ))}
                {/* Comes into view only after "Add": what is sold out or dearer stands above, and comes first. */}
                <IntoView key={outcome.state} on={outcome.state === 'none' ? 0 : undefined}>
                  <Stack gap={2}>
                    {isOffered && held > 0 && (
                      <ThemedText variant="bodySmall">{`Your cart has ${held} already. This adds ${more} more.`}</ThemedText>
                    )}
                    {/* The button counts kinds of goods, and this the pieces. */}
                    {isOffered && held === 0 && summary.available > 0 && more !== count && (
                      <ThemedText variant="bodySmall">{`This adds ${countOf(count, 'product')}: ${more} pieces.`}</ThemedText>
                    )}
                    <Row evenButtons>
                      {isOffered && summary.available > 0 && (
                        <Button loading={isAdding} disabled={!canAdd} onPress={add}>
                          {`Add ${count} to cart`}
                        </Button>
                      )}
                      {outcome.state !== 'none' && (
                        <Button
                          variant="secondary"
                          onPress={() => {
                            cartSeen();
                            onOpenCart();
                          }}
                        >
                          Open cart
                        </Button>
                      )}
                    </Row>
                  </Stack>
                </IntoView>
              </>
            )}
          </QueryState>
        </Stack>
      </Card>
    </IntoView>
  );
}

/** An item of an earlier order, and what it costs today. */
const ReorderRow = ({ item }: { item: ReorderItem }) => (
  <Stack gap={0}>
    <ThemedText variant="subheading">
      {`${item.previous.quantity} x ${withVariant(item.previous.name, item.previous.variant)}`}
    </ThemedText>
    <Muted text={item.can_add ? offerText(item) : item.message || 'Not available now.'} />
  </Stack>
);

function offerText({ previous, current, price_changed }: ReorderItem): string {
  const price = current.unit_price ? formatUgx(current.unit_price) : '';
  const before = price_changed ? ` (was ${formatUgx(previous.unit_price)})` : '';
  return `${current.merchant || previous.merchant}: ${price}${before}`;
}
