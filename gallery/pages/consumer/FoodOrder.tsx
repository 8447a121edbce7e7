/*
 * Shows a food order through its life: progress and journey, handover and collection, then reports
 * and refunds. Small builders make order lines, parcels, places and reports; `food` turns lines
 * into an order record, passes it through `foodOrderView` and adds the state of the screen. The
 * tables of samples are built once when the module loads, and the page only maps over them. The
 * courier's details come from a seeded query cache, tied to the order by its id.
 */
import {
  AssistedAuthProvider,
  FoodCase,
  FoodCollection,
  FoodHandover,
  FoodJourney,
  FoodProgressCard,
  FoodRefunds,
  foodOrderView,
  NavigationContainer,
} from '@marevo/consumer/parts';
import { Stack } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { Sample } from '../../frame/Sample';

type Food = ComponentProps<typeof FoodProgressCard>['food'];
type CaseProps = ComponentProps<typeof FoodCase>;
type Line = Food['record']['lines'][number];

const nothing = () => undefined;
const LONG_NAME = 'Whole Fried Tilapia from Lake Victoria with Cassava, Greens and a Lot of Lemon';
/**
 * A fixed moment that is also handed to `foodOrderView`, so the view is worked out against it and
 * not against the real clock.
 */
const NOW = Date.parse('2026-07-02T09:00:00Z');
/**
 * Minutes from NOW, negative for the past: at(-10) is 08:50 UTC and at(60) is 10:00.
 */
const at = (minutes: number) => new Date(NOW + minutes * 60_000).toISOString();

/**
 * One id stands for the line, its merchant and its delivery group. Line 'a' thereby matches the
 * restaurant and the purchased items in `food`, which also use 'a'.
 */
const line = (id: string, state: string, groupState = 'AWAITING_RIDER_ASSIGNMENT', minutes = 20): Line => ({
  order_line_id: id,
  merchant_id: id,
  line_state: state,
  line_subtotal: '28000',
  estimated_ready_at: at(minutes),
  fulfillment_group_id: id,
  fulfillmentGroup: { type: 'DELIVERY', state: groupState, pickup_address: 'Bombo Road, Wandegeya' },
});

/**
 * Takes out what belongs to the screen; everything else in the second argument lands in the order
 * record.
 */
function food(lines: Line[], { isFresh = true, online = true, parcels = [], ...more }: Partial<Food & Food['record']>) {
  // `more` comes last in the record, so a sample can add `food_pickups` or replace any default
  // there.
  const view = foodOrderView(
    {
      order: {
        order_id: 'order-00104231',
        state: 'PREPARING',
        created_at: at(-10),
        fulfillment_type: 'DELIVERY',
        delivery_timing: 'SCHEDULED',
        delivery_scheduled_for: at(60),
      },
      lines,
      purchased_items: [
        { order_line_item_id: '1', order_line_id: 'a', quantity: 1, product_name: LONG_NAME },
        { order_line_item_id: '2', order_line_id: 'a', quantity: 2, product_name: 'Passion Fruit Juice' },
      ],
      payment: { state: 'PAID', amount: '36000' },
      food_restaurants: [{ id: 'a', name: 'Wandegeya Kitchen' }],
      ...more,
    },
    { isFresh, now: NOW },
  );
  // The fields after the view win over equal names in it. The PIN is hidden whenever the order is
  // not fresh.
  return { ...view, online, parcels, hidesPin: !isFresh, awaitsTimes: false, isReading: false, refresh: nothing };
}

/**
 * The flag doubles as id, giving 'true' or 'false', so an order could hold one parcel of each kind
 * before ids repeat. The estimate is 09:40 to 10:00 for both.
 */
const parcel = (late: boolean): Food['parcels'][number] => ({
  parcel_id: String(late),
  label: 'Parcel',
  finished: false,
  late,
  delivery_partner_assigned: true,
  estimate: { status: 'ESTIMATED', earliest: at(40), latest: at(60) },
});

/**
 * 'Late' passes undefined to keep the default group state and reach the minutes: -5 puts the ready
 * time at 08:55, before NOW. The last two differ only in `online`.
 */
const PROGRESS: [name: string, food: Food][] = [
  ['Cooking', food([line('a', 'PREPARING')], { parcels: [parcel(false)] })],
  ['Late', food([line('a', 'MERCHANT_ACCEPTED', undefined, -5)], { parcels: [parcel(true)] })],
  ['Several parts', food([line('a', 'PREPARING'), line('b', 'READY', 'OUT_FOR_DELIVERY')], {})],
  ['Declined', food([line('a', 'MERCHANT_REJECTED')], { rollup_state: 'MERCHANT_REJECTED' })],
  ['Not confirmed', food([line('a', 'READY')], { isFresh: false })],
  ['Offline', food([line('a', 'READY')], { isFresh: false, online: false })],
];

/**
 * The deadline is far off, so it stays ahead even of the real clock.
 */
const place = (group_id: string, state: string, name: string) => ({
  group_id,
  state,
  name,
  address: 'Bombo Road, opposite the market',
  deadline: '2099-07-02T09:00:00Z',
});
/**
 * One place for each state, the last without a name.
 */
const PLACES = [
  place('a', 'READY', 'Wandegeya Pickup Point'),
  place('b', 'COLLECTED', 'Ntinda'),
  place('c', 'REVIEW', ''),
];

/**
 * Shared by the first two handovers, which differ only in the PIN they pass.
 */
const AT_THE_DOOR = food([line('a', 'READY', 'MARKED_DELIVERED')], {});

/**
 * An undefined PIN stands for one still being read. The last entry does pass a PIN, but its order
 * is not fresh, so `hidesPin` is true.
 */
const HANDOVERS: [name: string, food: Food, pin: string | undefined][] = [
  ['PIN on this phone', AT_THE_DOOR, '0421'],
  ['PIN being read', AT_THE_DOOR, undefined],
  ['Places to collect', food([line('a', 'READY')], { food_pickups: PLACES }), '0421'],
  ['Places, not confirmed', food([line('a', 'READY')], { food_pickups: PLACES, isFresh: false }), '0421'],
];

/**
 * `more` replaces or extends the defaults. at(2880) is 48 hours after NOW.
 */
const report = (id: string, more: Partial<CaseProps['report']>): CaseProps['report'] => ({
  dispute_id: id,
  case_number: 'MRV-C3101',
  dispute_type: 'MISSING_PARTS',
  type_label: 'Missing parts',
  order_line_id: 'a',
  stage: 'Marevo is checking your report.',
  estimate: { to: at(2880) },
  ...more,
});
const WANTED = {
  requirement: 'PHOTO_OR_VIDEO',
  items: ['All that you received, in one photo', 'The bag'],
  note: 'Take the photo in good light.',
};
/**
 * The ids are used as React keys, so they must differ. The three cases are a report that needs a
 * photo, one that waits for a reply, and one with a decision.
 */
const REPORTS = [
  report('photo', { can_add_evidence: true, evidence_needed: true, evidence_requirement: WANTED }),
  report('reply', {
    can_reply: true,
    latest_update: 'Which part of the meal is missing?',
    overdue_text: 'We are later than planned. We are sorry.',
  }),
  report('decided', { resolution: { text: 'You get your money back.' }, refund_note: 'It goes to who has paid.' }),
];
/**
 * Holds only part of what the property's type asks for, hence the cast through `unknown` where it
 * is used. The compiler therefore will not notice if `FoodCase` starts to need more. Both write
 * functions return undefined: no failure and nothing done.
 */
const HELP = { canSend: true, query: {}, writes: { failureOf: nothing, isDone: nothing } };

/**
 * With an endless stale time the seeded entry counts as fresh, so mounting a component does not
 * fetch it again.
 */
const queries = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } });
// The id in the key must equal the `order_id` set in `food`, or the courier is not found for these
// orders.
queries.setQueryData(['delivery-partner', 'order-00104231'], {
  deliveries: [{ delivery_id: 'd1', current_partner: { display_name: 'Musa', phone_number: '+256752104417' } }],
});

/**
 * The first is granted in part, 9000 of the 28000 asked for; the second is refused with a reason.
 */
const REFUNDS = [
  {
    refund_id: '1',
    refund_status: 'APPROVED',
    amount: '28000',
    decision: { decision: 'PARTLY', amount_approved: '9000' },
  },
  {
    refund_id: '2',
    refund_status: 'REJECTED',
    amount: '28000',
    decision: { decision: 'REJECTED', reason: 'The photo shows the whole meal.' },
  },
];

export const Page = () => (
  <QueryClientProvider client={queries}>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <AssistedAuthProvider customerId="customer-1" expiresAt="2099-01-01T00:00:00Z" onExit={nothing}>
        {PROGRESS.map(([name, one]) => (
          <Sample key={name} name={name}>
            <Stack>
              <FoodProgressCard food={one} />
              <FoodJourney food={one} />
            </Stack>
          </Sample>
        ))}
        {HANDOVERS.map(([name, one, pin]) => (
          <Sample key={name} name={name}>
            <Stack>
              <FoodHandover food={one} pin={pin} />
              <FoodCollection food={one} />
            </Stack>
          </Sample>
        ))}
        <Sample name="Reports and refunds">
          <Stack>
            {REPORTS.map((one) => (
              <FoodCase key={one.dispute_id} report={one} help={HELP as unknown as CaseProps['help']} />
            ))}
            <FoodRefunds refunds={REFUNDS} />
          </Stack>
        </Sample>
      </AssistedAuthProvider>
    </NavigationContainer>
  </QueryClientProvider>
);
