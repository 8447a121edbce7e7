import { InlineAlert, type OrderState, orderWaitingOn, Stack, StatusLine, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderTrackingQuery } from '../../payments/orderTrackingQuery';
import { Muted } from '../Muted';
import { orderPackagesQuery } from '../parcels/orderPackagesQuery';
import { parcelStops } from '../parcels/parcelNews';
import { ReturnsUnderWay } from '../returns/WaitingReturns';
import { disputesQuery } from '../trust/disputesQuery';
import type { OrderView } from './orderView';
import { type ShopNews, shopNews } from './shopNews';

const TO_CONFIRM = 'CUSTOMER_CONFIRMATION_PENDING' satisfies OrderState;

/** The most that is known of an order, below its state. Other parts of the page read it. */
export const GoodsNews = ({ view }: { view: OrderView }) => (
  <>
    <HowFar view={view} />
    {[view.state, ...view.record.lines.map(({ line_state }) => line_state)].includes(TO_CONFIRM) && (
      <ThemedText>Giving the PIN at the handover confirms it.</ThemedText>
    )}
    <ReturnsUnderWay orderId={view.orderId} />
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
        {news.map((one) => (
          <Stack key={one.id} gap={0}>
            <ThemedText variant="label">{`${one.shop}: ${one.state}`}</ThemedText>
            <WhenItComes news={one} />
          </Stack>
        ))}
      </Stack>
    );
  }
  if (news[0]?.time || news[0]?.why) {
    return (
      <Stack gap={0}>
        <WhenItComes news={news[0]} />
      </Stack>
    );
  }
  const isAsked = reports?.disputes?.some(({ evidence_needed }) => evidence_needed);
  return <StatusLine label="" hideLabel waitingOn={isAsked ? 'you' : orderWaitingOn(view.state, 'customer')} />;
}

const WhenItComes = ({ news: { time, why } }: { news: ShopNews }) => (
  <>
    <Muted text={time} />
    <Muted text={why} />
  </>
);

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
