import { act, screen } from '@testing-library/react-native';
import { orderWork } from '../cart/placed/OrderWork';
import { openPart, settle } from '../testing/openScreen';
import { destinationOptions } from './logistics/useDestinationOptions';
import { WhereTo } from './WhereTo';

const AT_DOOR = { whereTo: 'To Work, tomorrow morning\nPlot 5', door: 'To Work\nPlot 5' };
const AT_POINT = { whereTo: 'You collect at Ntinda' };

it.each([
  ['to a door, without a time that grows old', AT_DOOR, 'DELIVERY', 'UNPAID', 'To Work\nPlot 5'],
  ['to a door, also once it is paid', AT_DOOR, 'DELIVERY', 'PAID', 'To Work\nPlot 5'],
  ['nowhere, once it goes to a pickup point instead', AT_DOOR, 'PICKUP', 'PAID', undefined],
  ['to a pickup point', AT_POINT, 'DELIVERY', 'UNPAID', 'You collect at Ntinda'],
  ['nowhere, once its page names the pickup point', AT_POINT, 'DELIVERY', 'PAID', undefined],
])('says that an order goes %s', async (_, placed, fulfillment_type, state, text) => {
  const order = { order_id: 'where', state: 'NEW', created_at: '', fulfillment_type };
  orderWork('customer-1').note('where', { door: undefined, ...placed });
  await openPart(<WhereTo record={{ order, lines: [], payment: { state } }} />, {});
  expect(screen.queryByText(/^(To|You)/)?.props.children).toBe(text);
});

it.each([
  ['no more once all of it goes to a pickup point', ['g1', 'g1'], [], undefined],
  ['while another one of its deliveries may still come there', ['g1', 'g2'], ['COLLECT_AT_PUDO'], 'To Work\nPlot 5'],
  ['no more once each of its deliveries is collected', ['g1', 'g2'], ['COLLECT_AT_PUDO', 'OTHER_PUDO'], undefined],
  ['to which one of them was sent on', ['g1', 'g2'], ['COLLECT_AT_PUDO', 'DOOR'], 'To Work\nPlot 5'],
])('names the door of a "DELIVERY" %s', async (_, groups, ways, text) => {
  const order = { order_id: 'where', state: 'OUT_FOR_DELIVERY', created_at: '', fulfillment_type: 'DELIVERY' };
  const lines = groups.map((fulfillment_group_id, index) => ({
    ...{ order_line_id: `l${index}`, merchant_id: 'm', line_state: 'OUT_FOR_DELIVERY', line_subtotal: '1' },
    fulfillment_group_id,
  }));
  orderWork('customer-1').note('where', AT_DOOR);
  const { queries } = await openPart(<WhereTo record={{ order, lines, payment: { state: 'PAID' } }} />, {});
  const { queryKey } = destinationOptions({ orderId: 'where', stationId: '', point: undefined });
  const way = { at_destination_pudo: false, can_change: true, options: [] };
  act(() => {
    queries.setQueryData(['order-pickup', 'where'], { pickups: [{ stationId: 's1', state: 'IN_TRANSIT' }] });
    queries.setQueryData(
      queryKey,
      ways.map((current, index) => ({ ...way, fulfillment_group_id: `g${index + 1}`, current })),
    );
  });
  await settle();
  expect(screen.queryByText(/^To/)?.props.children).toBe(text);
});
