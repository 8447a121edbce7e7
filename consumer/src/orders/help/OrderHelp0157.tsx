import { Stack } from '@marevo/ui';
import { AlternativeOffersCard } from './AlternativeOffersCard';
import { DeliveryHelpCard } from './DeliveryHelpCard';
import { SecureHandover0157 } from './SecureHandover0157';

interface OrderHelp0157Props {
  orderId: string;
  /** One for each line that is delivered. Lines that travel together have the same id. */
  deliveries: readonly { id: string; label: string }[];
  foodOrder?: boolean;
  /** Leaves out the offers of other shops, which stand elsewhere on the page. */
  withoutOffers?: boolean;
}

/** For a delivery that does not go to plan: other shops, a safe place for the parcel, and help. */
export const OrderHelp0157 = ({
  orderId,
  deliveries,
  foodOrder = false,
  withoutOffers = foodOrder,
}: OrderHelp0157Props) => (
  <Stack key={orderId} gap={3}>
    {!withoutOffers && <AlternativeOffersCard orderId={orderId} />}
    {deliveries
      .filter(({ id }, place) => deliveries.findIndex((one) => one.id === id) === place)
      .map(({ id, label }) => (
        <SecureHandover0157 key={id} deliveryId={id} label={label} />
      ))}
    <DeliveryHelpCard orderId={orderId} foodOrder={foodOrder} />
  </Stack>
);
