/*
 * Draws one page with two views, the cart and the saved stock lists, and switches between them
 * with a single piece of local state. One useListWork object serves both views and their lines: it
 * supplies the read lists, the running writes, the open question and the failures. The lists reach
 * the views only through BuyerQuery, while the buttons below it stay outside that read. With
 * assistedDiscovery on, AgentsBuyAgain takes the place of the button that leads to the shop.
 */
import { AnswerAlert, Button, IntoView, Section, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { BuyTab } from '../navigation/routes';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { AgentsBuyAgain } from '../shared/AgentsBuyAgain';
import { BuyerQuery } from '../shared/BuyerQuery';
import { ReadFailed } from '../shared/ReadFailed';
import { Cart } from './cart/Cart';
import { ShopOrders } from './cart/ShopOrders';
import { SavedLists } from './saved/SavedLists';
import { useListWork } from './useListWork';

export interface ShoppingListsProps {
  /** Opens on the saved lists, not on the cart. */
  initialSaved?: boolean;
}

/** The wholesale cart, by shop, and the saved stock lists. */
export function ShoppingLists({ initialSaved = false }: ShoppingListsProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  const { assistedDiscovery } = useAuth();
  // The prop only sets the first view; a later change of initialSaved doesn't switch the page.
  const [isSaved, setIsSaved] = useState(initialSaved);
  const work = useListWork(isSaved);
  const { read, buyer, online } = work;
  // Undefined until the lists are read, or if none of them is the cart. The button to buy more
  // goods then stays hidden in the cart view, as it does for an empty cart.
  const cart = read.data?.lists.find(({ is_cart }) => is_cart);
  const show = (saved: boolean) => {
    // The open question lives in the shared work, not in the view that asked it, so changing the
    // view wouldn't close it.
    work.closeQuestions();
    setIsSaved(saved);
  };
  // push puts a new Wholesale screen on top even if one is already in the stack, so going back
  // returns to this page.
  const open = (buyTab: BuyTab) => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab });
  return (
    <Section title={isSaved ? 'My saved stock lists' : 'My cart'}>
      {/* Scrolls to the top of the cart, which can also be opened from below a long saved list. */}
      <IntoView on={String(isSaved)}>
        <Button variant="secondary" block onPress={() => show(!isSaved)}>
          {isSaved ? 'See my cart' : 'My saved stock lists'}
        </Button>
      </IntoView>
      <BuyerQuery query={read} finding="Checking your goods…">
        {({ lists }) => (
          <Stack>
            {isSaved ? (
              <SavedLists lists={lists} work={work} onSeeCart={() => show(false)} />
            ) : (
              <>
                <Cart cart={cart} work={work} onFindGoods={assistedDiscovery ? undefined : () => open('shop')} />
                <ShopOrders cart={cart} work={work} />
              </>
            )}
            {work.strayFailure && <AnswerAlert tone="alert">{work.strayFailure}</AnswerAlert>}
          </Stack>
        )}
      </BuyerQuery>
      {buyer.isError && !read.isError && <ReadFailed compact query={buyer} />}
      <Stack gap={2}>
        {assistedDiscovery && <AgentsBuyAgain />}
        {!assistedDiscovery && (isSaved || !!cart?.items.length) && (
          <Button variant="secondary" block onPress={() => open('shop')}>
            Buy more goods
          </Button>
        )}
        <Button variant="secondary" block onPress={() => open('orders')}>
          My orders
        </Button>
      </Stack>
      {!online && <ThemedText tone="muted">Connect to see current prices and stock.</ThemedText>}
    </Section>
  );
}
