import { placeForm } from '../../places/placeForm';
import { NO_RECEIVER } from '../more/receiverForm';
import type { Checkout } from '../useCheckout';
import { type CheckoutChoices, FIRST_CHOICES, NEW_PLACE } from './checkoutChoices';
import { deliveryRequest } from './deliveryRequest';
import { orderLine } from './orderLine';

const POINT = { lat: 0.3, lng: 32.6 };
const serviceAt = (service: string, earliest: string, latest: string) => ({ service, estimate: { earliest, latest } });
const KNOWN = {
  cart: { items: ['Kasozi', 'Owino Traders', 'Kasozi'].map((merchantBusinessName) => ({ merchantBusinessName })) },
  places: {
    saved: [
      { saved_location_id: 'work', label: 'Work', building: 'Plot 5', delivery_instructions: 'Blue gate' },
      {
        saved_location_id: 'home',
        label: 'Home',
        reverse_geocoded_text: 'Wandegeya',
        delivery_instructions: 'Kiosk 2',
      },
    ],
    pickupPoints: [{ station_id: 's1', operator_name: 'Wandegeya Pickup Point', address: 'Bombo Road' }],
    intercity: [{ pudo_id: 'i1', name: 'Gulu Bus Park', address: 'Gate 2' }],
  },
  optionsQuote: {
    timing_options: [{ timing: 'NEXT_DAY', label: 'Tomorrow morning' }],
    schedule_slots: [{ start: '10', label: 'Mon 4 Jan, 10:00 to 12:00' }],
    service_options: [
      serviceAt('STANDARD', new Date().toISOString(), '2099-01-04T05:00:00Z'),
      serviceAt('PRIORITY', '2099-01-04T05:00:00Z', '2099-01-04T07:00:00Z'),
      serviceAt('NIGHT', '2099-01-04T19:00:00Z', '2099-01-04T22:00:00Z'),
    ],
  },
};

const lines = (choices: Partial<CheckoutChoices>, recipient?: object) => {
  const all = { ...FIRST_CHOICES, placeId: 'work', ...choices };
  const request = deliveryRequest(all, { doorPoint: all.placeId ? POINT : undefined, stationId: 's1' });
  const typed = { choices: all, receiver: { ...NO_RECEIVER, ...recipient }, isRestored: true };
  const { text, address } = orderLine({ ...KNOWN, choices: all, request } as unknown as Checkout, typed);
  return [text, address];
};

const onMap = placeForm(FIRST_CHOICES.newPlace, { type: 'named', placeName: 'Nakasero, Kampala' });
const newPlace = placeForm(onMap, { type: 'details', details: { deliveryInstructions: 'Near the taxi stage ' } });
const AGNES = { recipientName: ' Sister Agnes ', recipientPhone: '0772 123456' };
const SCHEDULED = { timing: 'SCHEDULED' };

it.each<[string, string, Partial<CheckoutChoices>, object?]>([
  ['To Work, as soon as possible', 'Plot 5, Blue gate', {}],
  ['To Home, as soon as possible', 'Wandegeya, Kiosk 2', { placeId: 'home' }],
  ['To Work, as soon as possible (4 Jan 2099)', 'Plot 5, Blue gate', { service: 'PRIORITY' }],
  ['To Work, as soon as possible (4 Jan 2099 to 5 Jan 2099)', 'Plot 5, Blue gate', { service: 'NIGHT' }],
  ['To Work, as soon as possible', 'Plot 5, Blue gate', { service: 'PRIORITY', byMerchant: true }],
  ['To Work, Mon 4 Jan, 10:00 to 12:00', 'Plot 5, Blue gate', { ...SCHEDULED, slotStart: '10' }],
  ['For Sister Agnes, at Work, day and time not chosen', 'Plot 5, Blue gate', SCHEDULED, AGNES],
  [
    'For 0772 123456, at Work, tomorrow morning',
    'Plot 5, Blue gate',
    { timing: 'NEXT_DAY' },
    { ...AGNES, recipientName: '' },
  ],
  ['For Sister Agnes, at your Home, as soon as possible', 'Wandegeya, Kiosk 2', { placeId: 'home' }, AGNES],
  // Of a place that is used once, the way there isn't sent.
  ['To the new place, as soon as possible', 'Nakasero, Kampala', { placeId: NEW_PLACE, newPlace }],
  [
    'To School, as soon as possible',
    'Nakasero, Kampala, Near the taxi stage',
    { placeId: NEW_PLACE, savesPlace: true, newPlace: { ...newPlace, label: 'School' } },
  ],
  ['You collect at Wandegeya Pickup Point', 'Bombo Road', { mode: 'PUDO', timing: 'NEXT_DAY' }],
  ['Sister Agnes collects at Gulu Bus Park', 'Gate 2', { mode: 'PUDO_TRANSFER', intercityId: 'i1' }, AGNES],
  ['You collect at the nearest pickup point', '', { mode: 'PUDO_TRANSFER' }],
  // If the customer collects from the shops, these are told of no other receiver.
  ['You collect at 2 shops', 'Kasozi, Owino Traders', { mode: 'MERCHANT' }, AGNES],
  // Where the order goes is not known yet, or has to be chosen anew.
  ['', '', { placeId: null }, AGNES],
  ['', '', { mode: 'PUDO_TRANSFER', intercityId: 'closed' }],
  ['', '', { search: {} }],
])('says “%s”', (text, address, ...order) => {
  expect(lines(...order)).toEqual([text, address]);
});
