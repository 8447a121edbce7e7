import {
  formatDateTime,
  formatDeadline,
  type OrderState,
  orderWaitingOn,
  Stack,
  StatusLine,
  ThemedText,
  TYPE,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Fragment, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { orderTrackingQuery } from '../../payments/orderTrackingQuery';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { OrderActions } from '../lines/useOrderActions';
import { Muted } from '../Muted';
import { appointmentsAhead, nonPhysicalQuery } from '../nonPhysical/nonPhysicalItems';
import { orderPackagesQuery } from '../parcels/orderPackagesQuery';
import { orderPickupQuery } from '../pickupPoints/orderPickupQuery';
import { ReturnsUnderWay } from '../returns/WaitingReturns';
import { disputesQuery } from '../trust/disputesQuery';
import type { OrderView } from './orderView';
import { shopNews } from './shopNews';

const TO_CONFIRM = 'CUSTOMER_CONFIRMATION_PENDING' satisfies OrderState;

interface GoodsNewsProps {
  view: OrderView;
  actions: OrderActions;
}

/**
 * The news below the state of an order: how far each shop is, if they differ; otherwise where the goods wait or when
 * they come. Other parts of the page read all of it.
 */
export function GoodsNews({ view, actions: { cancellations } }: GoodsNewsProps) {
  const { orderId, state, record, partItemIds } = view;
  const { data: tracking } = useQuery({ ...orderTrackingQuery(orderId), enabled: false });
  const { data: sent } = useQuery({ ...orderPackagesQuery(orderId), enabled: false });
  const { data: bought } = useQuery({ ...nonPhysicalQuery(orderId), enabled: false });
  const { data: collected } = useQuery({ ...orderPickupQuery(orderId), enabled: false });
  const isToBeCancelled = (line: OrderLine) => cancellations.stateOf(line) === 'requested';
  const news = shopNews(view, tracking, sent?.packages, isToBeCancelled, collected?.pickups);
  const [first] = news;
  const isApart = news.length > 1;
  const appointments = appointmentsAhead(bought);
  const isKnown = isApart || appointments.length > 0 || first?.time || first?.why || first?.goesTo;
  return (
    <Stack gap={1}>
      {isApart &&
        news.map((one) => (
          <View key={one.id}>
            <ThemedText variant="label" tone={one.isOff ? 'alert' : undefined}>
              {`${one.shop}: ${one.state}`}
            </ThemedText>
            <Lines room={one.room}>
              <Muted text={one.time} />
              <Muted text={one.why} />
            </Lines>
          </View>
        ))}
      <Lines room={!isApart && first?.room ? Math.max(2, first.room) : 0}>
        {!isApart && (
          <>
            <Muted text={first?.time} />
            <Muted text={first?.why || first?.goesTo} />
            <Muted text={first?.until && `Collect by ${formatDeadline(first.until)}`} />
          </>
        )}
        {appointments.map(({ id, scheduled_for, location_note }) => (
          <Fragment key={id}>
            <Muted text={`Booked for ${formatDateTime(scheduled_for)}`} />
            <Muted text={location_note} />
          </Fragment>
        ))}
        {!isKnown && <WaitingOn orderId={orderId} state={state} />}
        <ReturnsUnderWay orderId={orderId} partItemIds={partItemIds} />
      </Lines>
      {[state, ...record.lines.map(({ line_state }) => line_state)].includes(TO_CONFIRM) && (
        <ThemedText>Giving the PIN at the handover confirms it.</ThemedText>
      )}
    </Stack>
  );
}

/** Small print that comes late. Room for its lines is kept from the start, so that nothing below it moves. */
function Lines({ room, children }: { room: number; children: ReactNode }) {
  const { fontScale } = useWindowDimensions();
  return <View style={{ minHeight: room * TYPE.bodySmall.lineHeight * fontScale }}>{children}</View>;
}

function WaitingOn({ orderId, state }: { orderId: string; state: string }) {
  const { data: reports } = useQuery({ ...disputesQuery(orderId), enabled: false });
  const isAsked = reports?.disputes?.some(({ evidence_needed }) => evidence_needed);
  return <StatusLine label="" hideLabel waitingOn={isAsked ? 'you' : orderWaitingOn(state, 'customer')} />;
}
