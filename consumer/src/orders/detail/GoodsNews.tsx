import { InlineAlert, type OrderState, orderWaitingOn, Stack, StatusLine, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderTrackingQuery } from '../../payments/orderTrackingQuery';
import { Muted } from '../Muted';
import { orderPackagesQuery } from '../parcels/orderPackagesQuery';
import { parcelStops } from '../parcels/parcelNews';
import { disputesQuery } from '../trust/disputesQuery';
import type { OrderView } from './orderView';
import { shopNews } from './shopNews';

const TO_CONFIRM = 'CUSTOMER_CONFIRMATION_PENDING' satisfies OrderState;

/** The most that is known of an order, below its state. Other parts of the page read it. */
export const GoodsNews = ({ view }: { view: OrderView }) => (
  <>
    <HowFar view={view} />
    {[view.state, ...view.record.lines.map(({ line_state }) => line_state)].includes(TO_CONFIRM) && (
      <ThemedText>Giving the PIN at the handover confirms it.</ThemedText>
    )}
    <StoppedParcels orderId={view.orderId} />
  </>
);

/** Which shop is how far, where that differs; else when the goods come, or who has to act. */
function HowFar({ view }: { view: OrderView }) {
  const { data: tracking } = useQuery({ ...orderTrackingQuery(view.orderId), enabled: false });
  const { data: reports } = useQuery({ ...disputesQuery(view.orderId), enabled: false });
  const { data: sent } = useQuery({ ...orderPackagesQuery(view.orderId), enabled: false });
  const news = shopNews(view, tracking, sent?.packages);
  if (news.length > 1) {
    return (
      <Stack gap={2}>
        {news.map(({ id, shop, state, time }) => (
          <Stack key={id} gap={0}>
            <ThemedText variant="label">{`${shop}: ${state}`}</ThemedText>
            <Muted text={time} />
          </Stack>
        ))}
      </Stack>
    );
  }
  if (news[0]?.time) return <Muted text={news[0].time} />;
  const isAsked = reports?.disputes?.some(({ evidence_needed }) => evidence_needed);
  return <StatusLine label="" hideLabel waitingOn={isAsked ? 'you' : orderWaitingOn(view.state, 'customer')} />;
}

function StoppedParcels({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderPackagesQuery(orderId), enabled: false });
  return data?.packages?.map((parcel) => {
    const stops = parcelStops(parcel);
    return stops.length > 0 ? (
      <InlineAlert key={parcel.package_id} tone="warning" title={parcel.label}>
        {stops.join(' ')}
      </InlineAlert>
    ) : null;
  });
}
