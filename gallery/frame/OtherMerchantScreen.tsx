import { EmptyState, Screen, ScreenContainer } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';

interface OtherMerchantScreenProps {
  route: string;
  params?: object;
  onBack: () => void;
}

/** In place of a screen of the merchants' own app that is not part of this project. */
export const OtherMerchantScreen = ({ route, params, onBack }: OtherMerchantScreenProps) => (
  <ScreenContainer>
    <Screen back={{ label: 'Back', onPress: onBack }}>
      {route === 'OrderDetail' ? (
        <Handover {...params} />
      ) : (
        <EmptyState icon="store" title="This screen belongs to the merchants' own app." />
      )}
    </Screen>
  </ScreenContainer>
);

interface SeenOrder {
  detail?: { order: { order_id: string } | null; delivery: { fulfilment_party: string | null } };
}

/** What follows once the goods are packed. */
function Handover({ orderId }: { orderId?: string }) {
  const seen = useQueryClient().getQueriesData<SeenOrder>({ queryKey: ['po'] });
  const order = seen.find(([, data]) => data?.detail?.order?.order_id === orderId)?.[1]?.detail;
  const title =
    order?.delivery.fulfilment_party === 'WHOLESALER'
      ? 'You bring the goods. Tap "Goods sent" in the order, then type the buyer\'s PIN.'
      : 'Marevo fetches the goods now.';
  return <EmptyState icon="truck" title={title} />;
}
