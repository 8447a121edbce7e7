/*
 * Shows the handover panel in five setups over fixed data. Small builders nest: `parcel` goes into
 * `item` and `item` into `handover`, and the outer two take overrides for the case at hand. The
 * api answers writes with fixed results and leaves the lists alone, so a completed handover is
 * back at the next read. All panels share one query client and differ by their query keys.
 */
import { type Handover, type HandoverApi, HandoverPanel } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { Sample } from '../../frame/Sample';

const queries = new QueryClient();

/**
 * Ten minutes from the loading of the module, not from the moment a PIN is made; a page left open
 * longer shows it as past.
 */
const LATER = new Date(Date.now() + 600_000).toISOString();
const LONG_NAME = 'Namugongo Road Household Goods and General Merchandise';

const parcel = (leg_id: string, merchant = 'Kasozi General Store') => ({
  leg_id,
  merchant,
  leg_reference_code: `MRV-${leg_id}`,
  items: [
    { quantity: 2, name: 'Super Rice 5 kg' },
    { quantity: 1, name: 'Tray of 30 eggs' },
  ],
  status: 'ARRIVED',
});

const LOAD = {
  weightKg: 420,
  longestCm: 300,
  heaviestKg: null,
  flags: ['OVERSIZED', 'NON_STACKABLE'],
  refusal: 'This load is larger than the space that you have left.',
};

/**
 * `more` comes last, so it can replace the whole parcel, as the load below does.
 */
const item = (item_id: string, decision = 'PENDING', more: object = {}) => ({
  item_id,
  decision,
  parcel: parcel(item_id),
  ...more,
});

/**
 * By default a receiver's view with two open items: `parcels` gets `parcels-1` and `parcels-2`. An
 * `items` list in `more` replaces both and isn't merged.
 */
const handover = (handover_id: string, more: Partial<Handover>): Handover => ({
  handover_id,
  status: 'AWAITING_ACCEPTANCE',
  version: 1,
  role: 'RECEIVER',
  sender: { name: 'Musa Lubega', type: 'RIDER' },
  receiver: { name: 'Wandegeya Pickup Point', type: 'PUDO_STATION' },
  items: [item(`${handover_id}-1`), item(`${handover_id}-2`)],
  ...more,
});

/**
 * Changes the role only; the names of sender and receiver stay.
 */
const sent = (handover_id: string, more: Partial<Handover>) => handover(handover_id, { role: 'SENDER', ...more });

const INCOMING = [
  handover('parcels', {}),
  handover('load', {
    awaiting_sender_pin: true,
    items: [item('load-1', 'PENDING', { parcel: { ...parcel('load-1', LONG_NAME), build_intake: LOAD } })],
  }),
  handover('disputed', { status: 'DISPUTED', items: [item('disputed-1', 'WRONG_PARCEL')] }),
];

const OUTGOING = [
  sent('unchecked', {}),
  sent('checked', { awaiting_sender_pin: true, pin: { state: 'ACTIVE', expires_at: LATER } }),
  sent('partly', { status: 'PARTIALLY_ACCEPTED', items: [item('a', 'RECEIVED'), item('b', 'MISSING')] }),
];

const api: HandoverApi = {
  list: async () => ({ incoming: INCOMING, outgoing: OUTGOING }),
  candidates: async () => [
    {
      receiver_type: 'RIDER',
      receiver_id: 'r',
      receiver_name: 'Prossy Nakimera',
      parcels: [parcel('c1'), parcel('c2')],
    },
  ],
  start: async () => undefined,
  // Reports one photo for the item that was asked about, and no other items.
  addPhoto: async (_, item_id) => ({ items: [{ item_id, photos: [1] }] }),
  // Gives the same PIN for any decision, and `confirmPin` completes whatever is typed.
  decide: async () => ({ status: 'AWAITING_ACCEPTANCE', handover_pin: '4821', handover_pin_expires_at: LATER }),
  confirmPin: async () => ({ status: 'COMPLETED' }),
  cancel: async () => undefined,
};

/**
 * The candidates must be empty too, or there would still be parcels to hand over.
 */
const nothing: HandoverApi = { ...api, list: async () => ({ incoming: [], outgoing: [] }), candidates: async () => [] };

interface PanelProps extends Omit<ComponentProps<typeof HandoverPanel>, 'api' | 'queryKey'> {
  name: string;
  use?: HandoverApi;
}

/**
 * The name is also the query key. Two panels with one name would share cached lists, even with
 * different apis.
 */
const Panel = ({ name, use = api, ...mode }: PanelProps) => (
  <Sample name={name}>
    <HandoverPanel api={use} queryKey={[name]} {...mode} />
  </Sample>
);

export const Page = () => (
  <QueryClientProvider client={queries}>
    <Panel name="Plain" />
    <Panel name="Guided" guided />
    <Panel name="A counter that hands over" counterMode="send" />
    <Panel name="A counter that receives" counterMode="receive" />
    <Panel name="Nothing to do" use={nothing} />
  </QueryClientProvider>
);
