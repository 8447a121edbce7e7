/*
 * Chooses what stands in for a screen of the merchants' app: the store, a note that the business
 * has none, a text about handing goods over, or a plain notice. The choice rests on the route and,
 * for the store, on the capabilities of the signed-in business. The handover text is worked out
 * from orders that other screens have already read into the query cache.
 */
import { MerchantNavigationContext, useMyCapabilities } from '@marevo/merchants/parts';
import { EmptyState, Screen, ScreenContainer, useBackCloses } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, use } from 'react';
import { MyStore } from './MyStore';

interface OtherMerchantScreenProps {
  route: string;
  params?: object;
  onBack: () => void;
}

/** Under both names the menus open the shop's goods. */
const STORE = ['MyListings', 'Products'];

/** A screen of the merchants' own app. Those that are not part of this project say so. */
export function OtherMerchantScreen({ route, params, onBack }: OtherMerchantScreenProps) {
  const isStore = STORE.includes(route);
  // Undefined while no capabilities are there, which counts as no shop.
  const hasShop = useMyCapabilities()?.features.includes('inventory.manage');
  if (isStore && hasShop) return <MyStore onBack={onBack} />;
  return (
    <Note onBack={onBack}>
      {isStore && <NoStore />}
      {route === 'OrderDetail' && <Handover {...params} />}
      {!isStore && route !== 'OrderDetail' && (
        <EmptyState icon="store" title="This screen belongs to the merchants' own app." />
      )}
    </Note>
  );
}

function NoStore() {
  const { open } = use(MerchantNavigationContext);
  return (
    <EmptyState
      icon="store"
      title="This business only buys."
      action={{ label: 'Buy stock', onPress: () => open('Wholesale') }}
    />
  );
}

/**
 * Frames whatever stands in place of a screen and ties both ways back, the button and
 * `useBackCloses`, to the same callback. `MyStore` brings its own frame and so stays outside.
 */
function Note({ onBack, children }: Pick<OtherMerchantScreenProps, 'onBack'> & { children: ReactNode }) {
  useBackCloses(onBack);
  return (
    <ScreenContainer>
      <Screen back={{ label: 'Back', onPress: onBack }}>{children}</Screen>
    </ScreenContainer>
  );
}

/**
 * The few fields of a cached order that the handover text needs.
 */
interface SeenOrder {
  lifecycle: string;
  order: { order_id: string } | null;
  delivery: { fulfilment_party: string | null };
}

/** Says what follows once the goods are packed. */
function Handover({ orderId }: { orderId?: string }) {
  // Looks through all cached queries whose key begins with "po" and sends no request. An entry may
  // still be without data or without an order, hence the optional steps in the search below.
  const seen = useQueryClient().getQueriesData<{ detail?: SeenOrder }>({ queryKey: ['po'] });
  const order = seen.find(([, data]) => data?.detail?.order?.order_id === orderId)?.[1]?.detail;
  return <EmptyState icon="truck" title={handoverText(order)} />;
}

/**
 * Picks the text by lifecycle first, then by who brings the goods. An order that isn't in the
 * cache counts as not sent and not brought by the wholesaler, so it gives "Nothing to do now:
 * Marevo fetches the goods."
 */
function handoverText(order?: SeenOrder): string {
  const isSent = order?.lifecycle === 'DISPATCHED';
  if (order?.lifecycle === 'AT_PUDO') return 'The goods are at the pickup point.';
  if (order?.delivery.fulfilment_party !== 'WHOLESALER') {
    return isSent ? 'Marevo brings the goods to the buyer now.' : 'Nothing to do now: Marevo fetches the goods.';
  }
  return isSent
    ? "You bring the goods. Type the buyer's PIN in the order once they are there."
    : 'You bring the goods. Tap "Goods sent" in the order, then type the buyer\'s PIN.';
}
