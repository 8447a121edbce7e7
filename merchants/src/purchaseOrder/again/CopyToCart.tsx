/*
 * Shows what useCartCopy finds out about an earlier order and lets the buyer copy what is ready.
 * The hook holds the preview, the write and its results, while the code here decides which of them
 * to show. After a copy the results appear, and the copy button remains only if something was
 * refused.
 */
import { AnswerAlert, Button, Card, countOf, failureOf, LoadError, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { CartUpdated, isRefused } from '../../lists/CartUpdated';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import { PreviousLine } from './PreviousLine';
import { useCartCopy } from './useCartCopy';

interface CopyToCartProps {
  orderId: string;
  /**
   * Stops both the preview's read and the copying. Closing stays possible unless a copy is
   * running.
   */
  disabled: boolean;
  onClose: () => void;
}

/** Shows the goods of an order as bought and as sold today. Those still on sale can go into the cart. */
export function CopyToCart({ orderId, disabled, onClose }: CopyToCartProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const { preview, readyCount, canCopy, copy, busy, results, failure, nameOf } = useCartCopy(orderId, disabled);
  const lines = preview.data?.lines ?? [];
  // With three results and one refused, the button stays but turns secondary, as some goods are in
  // the cart. With all refused it stays primary, and with none it goes along with its hint. The
  // muted "Checking" line is for the first read only, so a later one leaves the products in place.
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Buy these goods again</ThemedText>
        {preview.isFetching && !preview.data && <ThemedText tone="muted">Checking current terms…</ThemedText>}
        {preview.isError && <LoadError compact {...failureOf(preview)} />}
        {lines.map((line) => (
          <PreviousLine
            key={line.merchant_product_id}
            line={line}
            onSee={(offerId) => navigation.navigate('WholesaleOfferDetail', { offerId })}
          />
        ))}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        {results && (
          <CartUpdated
            results={results}
            nameOf={nameOf}
            onSeeCart={() => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'lists' })}
          />
        )}
        {(!results || results.some(isRefused)) && (
          <>
            {preview.data && (
              <ThemedText tone="muted">
                {`${countOf(readyCount, 'product')} ready to copy. No order or payment is created. Existing cart quantities stay unchanged.`}
              </ThemedText>
            )}
            <Button
              block
              variant={!results || results.every(isRefused) ? 'primary' : 'secondary'}
              disabled={!canCopy}
              loading={busy}
              onPress={copy}
            >
              Add ready goods to cart
            </Button>
          </>
        )}
        <Button block variant="secondary" disabled={busy} onPress={onClose}>
          Close
        </Button>
      </Stack>
    </Card>
  );
}
