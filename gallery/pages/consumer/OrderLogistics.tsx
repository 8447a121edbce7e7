/*
 * Shows the delivery news of an order and the choice of where it should go. Small factories build
 * the repeated parts, and the results are handed to OrderPaymentSample as answers. The destination
 * sample uses two forms: answers under a text key, and pairs of an array key and a value.
 */
import { DestinationChoiceSection, OrderLogisticsSection } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const WINDOW = { earliest: '2026-07-01T09:00:00Z', latest: '2026-07-01T15:00:00Z' };

const leg = (index: number, status: string) => ({
  leg_id: String(index),
  status,
  parallel_index: index,
  items: [
    { quantity: 10, name: 'Cement 50 kg' },
    { quantity: 2, name: 'Iron sheets for a Roof of Twelve by Eight Metres' },
  ],
});

/**
 * Covers one case that can be answered and one that cannot, one delivery split into two legs, and
 * two intercity groups, of which the one being replanned has no arrival estimate.
 */
const NEWS = {
  updates: [
    {
      case_id: 'c1',
      message: 'The pickup point that you chose is full. Collect your parcel nearby?',
      pickup_point: 'Ntinda Pickup Point',
      can_respond: true,
    },
    { case_id: 'c2', message: 'Your parcel goes to Wandegeya, as you asked.', can_respond: false },
  ],
  split_deliveries: [
    {
      fulfillment_group_id: 'g1',
      split: true,
      summary: 'Too much for one van.',
      legs: [leg(0, 'ARRIVED'), leg(1, '')],
    },
  ],
  intercity: [
    { fulfillment_group_id: 'g2', status: 'MOVING', estimated_arrival: WINDOW },
    { fulfillment_group_id: 'g3', status: 'BEING_REPLANNED' },
  ],
};

/**
 * The current option doubles as the group id, so two groups in one list need different ones.
 * can_change also decides whether collecting and the door are available; with false, none of the
 * three options is. The differences are signed text: collecting is 3000 less, the door 3000 more.
 */
const group = (current: string, can_change: boolean) => ({
  fulfillment_group_id: current,
  at_destination_pudo: true,
  current,
  can_change,
  options: [
    { option: 'COLLECT_AT_PUDO', available: can_change, difference: '-3000.00' },
    { option: 'OTHER_PUDO', available: false, difference: '0', reason: 'choose the PUDO first' },
    { option: 'DOOR', available: can_change, difference: '3000.00' },
  ],
});

/**
 * The options are looked up by an array with undefined parts, which an object with text keys
 * cannot express. That is why they are passed as a pair.
 */
export const Page = () => (
  <>
    <OrderPaymentSample name="Delivery updates" orderId="o" summary={null} answers={{ 'order-logistics o': NEWS }}>
      <OrderLogisticsSection orderId="o" />
    </OrderPaymentSample>
    <OrderPaymentSample
      name="Choice of destination"
      orderId="o"
      summary={null}
      answers={{ 'order-pickup o': { pickups: [] } }}
      keyedAnswers={[
        [
          ['destination-options', 'o', '', undefined, undefined],
          [group('COLLECT_AT_PUDO', true), group('DOOR', false)],
        ],
      ]}
    >
      <DestinationChoiceSection orderId="o" />
    </OrderPaymentSample>
  </>
);
