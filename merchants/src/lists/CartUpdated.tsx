import { Button, Stack, ThemedText } from '@marevo/ui';
import type { CartCopyResult } from '../records/StockList';

interface CartUpdatedProps {
  results: CartCopyResult['results'];
  /** The name of the goods that a shop offers. */
  nameOf: (offerId: string) => string | undefined;
  onSeeCart: () => void;
}

const OUTCOME: Record<string, string> = { ADDED: 'Added to cart' };

type Result = CartCopyResult['results'][number];

/** Added goods may have a `reason`, too: "Added 2: no more are left." */
const isAdded = ({ status }: Result) => status === 'ADDED';

/** Whether the server has refused to put the goods into the cart. */
export const isRefused = (result: Result) => !isAdded(result) && !!result.reason;

/** What became of the goods that were to go into the cart. */
export const CartUpdated = ({ results, nameOf, onSeeCart }: CartUpdatedProps) => (
  <>
    <Stack gap={1}>
      <ThemedText variant="subheading">
        {results.some(isAdded) ? 'Cart updated' : 'Nothing was added to your cart'}
      </ThemedText>
      {results.map(({ wholesale_offer_id: id, status, reason }) => (
        <ThemedText
          key={id}
        >{`${nameOf(id) ?? 'Goods'}: ${reason || (OUTCOME[status] ?? 'Already in cart')}`}</ThemedText>
      ))}
    </Stack>
    {!results.every(isRefused) && (
      <Button block onPress={onSeeCart}>
        See my cart
      </Button>
    )}
  </>
);
