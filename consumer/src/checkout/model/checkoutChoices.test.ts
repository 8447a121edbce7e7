import type { CartKind } from '../../cart/cartKind';
import type { PlaceFormAction } from '../../places/placeForm';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import {
  type CheckoutAction,
  type CheckoutChoices,
  checkoutChoices,
  FIRST_CHOICES,
  NEW_PLACE,
  withoutSearch,
} from './checkoutChoices';
import { deliveryRequest } from './deliveryRequest';
import { placeInUse, placePoint, stationInUse } from './placeInUse';

const after = (...actions: CheckoutAction[]) => actions.reduce(checkoutChoices, FIRST_CHOICES);
const set = (change: Extract<CheckoutAction, { type: 'set' }>['change']) => ({ type: 'set', change }) as const;
const POINT = { lat: 0.31, lng: 32.58 };
const HOME = { saved_location_id: 'h', label: ' HOME ', latitude: '0.33', longitude: 32.57 };

const requestOf = (choices: CheckoutChoices) =>
  deliveryRequest(choices, { doorPoint: placePoint(choices, [HOME]), stationId: 's1' });
const PLAIN_DOOR = { deliveryVehiclePreference: 'AUTO', deliveryTiming: 'ASAP', deliveryService: 'STANDARD' };

it('asks for the price of exactly what was chosen', () => {
  const home = { type: 'place', placeId: 'h' } as const;
  expect(requestOf(after())).toBeUndefined();
  expect(requestOf(after(home))).toEqual({
    fulfillmentType: 'DELIVERY',
    deliverySavedLocationId: 'h',
    ...PLAIN_DOOR,
  });
  const large = after({ type: 'here', point: POINT }, set({ vehicle: 'TWO_MOTORCYCLES', doorService: 'SAME_DAY' }));
  expect(requestOf(large)).toMatchObject({ deliveryCoordinates: POINT, deliveryDoorService: 'SAME_DAY' });
  const riders = ['', '0', '1', '-3', 'two', '3.9', '3 '].map((typed) => requestOf({ ...large, riders: typed }));
  expect(riders.map((request) => request?.deliveryRiderCount)).toEqual([2, 2, 2, 2, 2, 2, 3]);

  const later = after(home, set({ timing: 'SCHEDULED' }), { type: 'slot', start: '10:00' });
  expect(requestOf(later)).toMatchObject({ deliveryTiming: 'SCHEDULED', deliverySlotStart: '10:00' });
  expect(requestOf(checkoutChoices(later, { type: 'day', day: 'Tuesday' }))).toMatchObject({ deliveryTiming: 'ASAP' });
});

it('takes nothing that was chosen for the door to a pickup point', () => {
  const door = after({ type: 'byMerchant', wanted: true }, set({ vehicle: 'VAN', service: 'NIGHT', timing: 'LATER' }));
  expect(requestOf(checkoutChoices(door, { type: 'mode', mode: 'PUDO' }))).toEqual({
    fulfillmentType: 'DELIVERY',
    fulfillmentMode: 'PUDO_PICKUP',
    pudoStationId: 's1',
    ...PLAIN_DOOR,
  });
});

it('lets a tap win over what was remembered or found later', () => {
  const remembered = { type: 'remembered', mode: 'PUDO', stationId: 's2' } as const;
  expect(after(remembered)).toMatchObject({ mode: 'PUDO', lastStationId: 's2' });
  expect(after({ type: 'mode', mode: 'MERCHANT' }, remembered).mode).toBe('MERCHANT');
  const later = { type: 'remembered', mode: 'DOOR', chosenAt: Number.POSITIVE_INFINITY } as const;
  expect(after({ type: 'place', placeId: 'w' }, { type: 'mode', mode: 'MERCHANT' }, later)).toMatchObject({
    mode: 'DOOR',
    placeId: undefined,
  });
});

const search = {};
const looking = [{ type: 'place', placeId: 'h' } as const, { type: 'search', search } as const];
const found = { type: 'here', search, point: POINT } as const;

it.each<[string, CheckoutAction, Partial<CheckoutChoices>]>([
  ['another place', { type: 'place', placeId: 'w' }, { placeId: 'w' }],
  ['the chosen place', { type: 'place', placeId: null }, { placeId: 'h' }],
  ['another way', { type: 'mode', mode: 'MERCHANT' }, { mode: 'MERCHANT', placeId: 'h' }],
  ['a point on the map', { type: 'newPlace', change: { type: 'point', point: { lat: 1, lng: 2 } } }, { placeId: 'h' }],
  ['a later search', { type: 'search', search: {} }, { placeId: 'h' }],
])("lets %s, tapped while the agent's position is looked for, count more", (_, meanwhile, kept) => {
  expect(after(...looking, meanwhile, found)).toMatchObject(kept);
});

it('goes on looking when the way that is chosen already is tapped', () => {
  expect(after(...looking, { type: 'mode', mode: 'DOOR' }, found).placeId).toBe(NEW_PLACE);
});

it('keeps the choices where no position is found, until the next search', () => {
  const lost = { type: 'here', search } as const;
  expect(after(...looking, lost)).toMatchObject({ placeId: 'h', search: 'failed' });
  expect(after(...looking, lost, { type: 'search', search }, found).placeId).toBe(NEW_PLACE);
});

it('counts a position from when it was asked for, so that a place chosen on "My places" meanwhile stays', () => {
  const asked = after(...looking);
  const minuteAgo = { ...asked, chosenAt: asked.chosenAt - 60_000 };
  const chosenSince = { type: 'remembered', mode: 'DOOR', chosenAt: asked.chosenAt - 30_000 } as const;
  expect([found, chosenSince].reduce(checkoutChoices, minuteAgo).placeId).toBeUndefined();
});

it('asks where to deliver once the agent stood there an hour ago, but not for a place that was chosen', () => {
  const openedAfter = (minutes: number, tapped: CheckoutChoices) =>
    checkoutChoices({ ...tapped, chosenAt: tapped.chosenAt - minutes * 60_000 }, { type: 'opened' });
  const here = after(...looking, found, { type: 'station', stationId: 's2' });
  expect(openedAfter(50, here)).toMatchObject({ placeId: NEW_PLACE, stationId: 's2' });
  expect(openedAfter(70, here)).toMatchObject({ placeId: null, stationId: undefined });
  // The same holds for a saved place at which the agent stood, unless it was tapped since.
  const atHome = after(...looking, { ...found, savedId: 'h' });
  expect([50, 70].map((minutes) => openedAfter(minutes, atHome).placeId)).toEqual(['h', null]);
  const tapAgain = [null, 'h'].map((placeId) => ({ type: 'place', placeId }) as const);
  expect(openedAfter(70, tapAgain.reduce(checkoutChoices, atHome)).placeId).toBe('h');
  // By then, "Add a place" no longer begins with the agent's old position, either.
  for (const tapped of [here, after(...looking, found, { type: 'place', placeId: 'h' })]) {
    expect(openedAfter(70, tapped).newPlace.point).toBeUndefined();
  }
  const onMap = { type: 'newPlace', change: { type: 'captured', method: 'PIN_DROP' } } as const;
  const chosen = [after({ type: 'place', placeId: 'mother' }), after({ type: 'place', placeId: NEW_PLACE }, onMap)];
  expect(chosen.map((tapped) => openedAfter(70, tapped).placeId)).toEqual(['mother', NEW_PLACE]);
});

it('asks for the place again after half a day, once, and not where none was tapped', () => {
  const opened = { type: 'opened' } as const;
  const openedAfter = (hours: number, tapped: CheckoutChoices) =>
    checkoutChoices({ ...tapped, chosenAt: tapped.chosenAt - hours * 60 * 60_000 }, opened);
  const work = after({ type: 'place', placeId: 'w' });
  expect(openedAfter(11, work).placeId).toBe('w');
  const asked = openedAfter(13, work);
  expect(asked.placeId).toBeNull();
  expect(checkoutChoices(asked, opened)).toBe(asked);
  const atPoint = after({ type: 'mode', mode: 'PUDO' }, { type: 'station', stationId: 's2' });
  expect(openedAfter(13, atPoint)).toMatchObject({ placeId: null, stationId: undefined });
  expect(openedAfter(13, after({ type: 'mode', mode: 'DOOR' })).placeId).toBeUndefined();
});

it('leaves the order either to the merchant or to a service of Marevo, and a vehicle and a time to both', () => {
  const wanted = { type: 'byMerchant', wanted: true } as const;
  const vanAtNine = { vehicle: 'VAN', timing: 'SCHEDULED' };
  for (const change of [{ service: 'PRIORITY' }, { doorService: 'SAME_DAY' }]) {
    expect(after(wanted, set(vanAtNine), set(change))).toMatchObject({ byMerchant: false, ...vanAtNine, ...change });
    expect(after(set(change), set(vanAtNine), wanted)).toEqual(after(set(vanAtNine), wanted));
  }
  expect(after(wanted, set(vanAtNine)).byMerchant).toBe(true);
});

it('brings a meal as meals come, not as the goods before it were to', () => {
  const goods = after(set({ timing: 'NEXT_DAY', vehicle: 'VAN', service: 'NIGHT' }), {
    type: 'byMerchant',
    wanted: true,
  });
  expect(requestOf(checkoutChoices({ ...goods, placeId: 'h' }, { type: 'otherKind' }))).toEqual(
    requestOf(after({ type: 'place', placeId: 'h' })),
  );
});

it('has whoever receives the order wait where it went when they were named', () => {
  const receiver = { type: 'receiver', goods: 'ricex1', placeId: 'w', stationId: 's1' } as const;
  const lastOrder = { type: 'remembered', mode: 'MERCHANT', stationId: 's9' } as const;
  expect(after(receiver, lastOrder)).toMatchObject({ mode: 'DOOR', placeId: 'w', stationId: 's1' });
  expect(after({ type: 'place', placeId: 'h' }, receiver).placeId).toBe('h');
  expect(after({ type: 'search', search }, receiver, found).placeId).toBe(NEW_PLACE);
});

const moved = (lat: number) => ({ type: 'newPlace', change: { type: 'point', point: { lat, lng: 32.6 } } }) as const;
const STATIONS = ['nearest', 's1', 's2'].map((station_id) => ({ station_id }));
it.each<[string, CheckoutAction[], string | undefined]>([
  ['of the last order counts until one is tapped', [], 's1'],
  ['goes with another place', [{ type: 'place', placeId: 'w' }], 'nearest'],
  ['goes with another point', [moved(0.3), { type: 'station', stationId: 's2' }, moved(0.4)], 'nearest'],
  ['stays at the same point', [moved(0.3), { type: 'station', stationId: 's2' }, moved(0.3)], 's2'],
  ['goes where the agent stands', [{ type: 'here', point: POINT }], 'nearest'],
  ['goes with a place of "My places"', [{ type: 'remembered', mode: 'DOOR', chosenAt: 1 }], 'nearest'],
  ['stays for another way', [{ type: 'mode', mode: 'PUDO' }], 's1'],
])('a pickup point %s', (_, actions, kept) => {
  const choices = after({ type: 'remembered', mode: 'PUDO', stationId: 's1' }, ...actions);
  expect(stationInUse(choices, { stations: STATIONS, kind: 'plain' })).toBe(kept);
});

it('takes no pickup point by itself where the place was asked for again, until one is tapped', () => {
  const evening = after({ type: 'mode', mode: 'PUDO' }, { type: 'station', stationId: 's2' });
  const morning = checkoutChoices({ ...evening, chosenAt: evening.chosenAt - 13 * 60 * 60_000 }, { type: 'opened' });
  const left = withoutSearch(checkoutChoices(evening, { type: 'search', search }));
  for (const asked of [morning, left]) {
    const atHome = checkoutChoices(asked, { type: 'place', placeId: 'h' });
    const tapped = checkoutChoices(atHome, { type: 'station', stationId: 's1' });
    const atWork = checkoutChoices(tapped, { type: 'place', placeId: 'w' });
    const inUse = [atHome, tapped, atWork].map((choices) =>
      stationInUse(choices, { stations: STATIONS, kind: 'plain' }),
    );
    expect(inUse).toEqual([undefined, 's1', 'nearest']);
  }
});

it('goes on with a new place as soon as it is saved', () => {
  const saved = after(
    { type: 'here', point: POINT },
    { type: 'savesPlace', wanted: true, label: 'Work' },
    { type: 'placeSaved', placeId: 'w' },
  );
  expect(saved).toMatchObject({ placeId: 'w', savesPlace: false });
});

it.each([
  ['only proposed', [], ''],
  ['tapped', [{ type: 'label', label: 'Home' }], 'Home'],
] as const)('calls where the agent stands by no name that was %s for the map', (_, taps, label) => {
  const change = (one: PlaceFormAction) => ({ type: 'newPlace', change: one }) as const;
  const { newPlace } = after(
    change({ type: 'captured', method: 'PIN_DROP' }),
    change({ type: 'point', point: { lat: 0.34, lng: 32.6 } }),
    { type: 'savesPlace', wanted: true, label: 'Home' },
    ...taps.map(change),
    change({ type: 'captured', method: 'GPS' }),
    change({ type: 'point', point: POINT }),
  );
  expect(newPlace.label).toBe(label);
});

it('keeps the name that was typed for a new place, but not for where the agent stands by now', () => {
  const save = (wanted: boolean) => ({ type: 'savesPlace', wanted, label: 'Home' }) as const;
  const typed = { type: 'newPlace', change: { type: 'label', label: 'Aunt Rose' } } as const;
  const named = after(moved(0.3), save(true), typed, save(false));
  expect(checkoutChoices(named, save(true)).newPlace.label).toBe('Aunt Rose');
  expect([{ type: 'here', point: POINT } as const, save(true)].reduce(checkoutChoices, named).newPlace.label).toBe(
    'Home',
  );
});

const WORK = { saved_location_id: 'w', label: 'Work' };
it.each([
  ['what was tapped', 'w', {}, 'w'],
  ['none, where that was tapped', null, {}, null],
  ['the place of "Deliver to", until one is tapped', undefined, { active: WORK }, 'w'],
  ['"Home" without one', undefined, {}, 'h'],
  ['no guess, while it is not known', undefined, undefined, undefined],
  ['no other place than the one that was tapped, also once that is gone', 'gone', { active: WORK }, 'gone'],
  ['a new place', NEW_PLACE, { active: WORK }, NEW_PLACE],
])('delivers to %s', (_, tapped, deliverTo, used) => {
  expect(placeInUse(tapped, { places: [HOME, WORK], deliverTo })).toBe(used);
});

it('drops a time that is gone first, and then all that may be in the way of a price, but not that a day is wanted', () => {
  const kept = after(set({ service: 'NIGHT', timing: 'SCHEDULED' }), { type: 'slot', start: '10:00' });
  const [once, twice] = [1, 2].map((times) => Array(times).fill({ type: 'refused' }).reduce(checkoutChoices, kept));
  expect(once).toMatchObject({ service: 'NIGHT', timing: 'SCHEDULED', slotStart: undefined });
  expect(twice).toEqual({ ...FIRST_CHOICES, timing: 'SCHEDULED', day: undefined, slotStart: undefined });
});

it.each([
  ['counts until midnight in Kampala', '2026-03-02T20:59:00Z', 'NEXT_DAY'],
  ['is asked for anew after it', '2026-03-02T21:01:00Z', 'SCHEDULED'],
])('"Tomorrow morning" %s', (_, openedAt, timing) => {
  jest.useFakeTimers({ now: Date.parse('2026-03-02T20:46:00Z') });
  const chosen = after(set({ timing: 'NEXT_DAY' }), set({ service: 'PRIORITY' }));
  jest.setSystemTime(Date.parse(openedAt));
  expect(checkoutChoices(chosen, { type: 'opened' })).toMatchObject({ timing, service: 'PRIORITY' });
  jest.useRealTimers();
});

it.each<[string, Partial<CheckoutChoices>, CartKind, string | undefined]>([
  ['the one that was tapped', { stationId: 's2', lastStationId: 's1' }, 'plain', 's2'],
  ['none, once that has closed', { stationId: 'closed', lastStationId: 's1' }, 'plain', undefined],
  ['the nearest, once that of the last order has closed', { lastStationId: 'closed' }, 'plain', 'nearest'],
  ['none for food by itself', { lastStationId: 's1' }, 'food', undefined],
  ['the one that was tapped for food', { stationId: 's2' }, 'food', 's2'],
])('collects at %s', (_, chosen, kind, used) => {
  expect(stationInUse({ ...FIRST_CHOICES, ...chosen }, { stations: STATIONS, kind })).toBe(used);
});

const VAN = { preference: 'VAN', label: 'Van', delivery_total: '9000' };
const [NOW, DAYTIME] = ['ASAP', 'DAYTIME'].map((timing) => ({ timing, label: timing, delivery_total: '5000' }));
const SLOT = { day: 'Monday', start: '10:00', label: 'Monday, 10:00 to 12:00' };

it.each<[string, Partial<CheckoutChoices>, object, CartKind?]>([
  ['a way to the door, where vehicles are listed', { doorService: 'SAME_DAY' }, { vehicle_options: [VAN] }],
  ['a number of riders, where vehicles are listed', { riders: '5' }, { vehicle_options: [VAN] }],
  ['a vehicle that is not listed', { vehicle: 'TRUCK' }, { vehicle_options: [VAN] }],
  ['a vehicle for food, where none are listed', { vehicle: 'VAN' }, {}, 'food'],
  ['the day and the hour of another place', { day: 'Monday', slotStart: '10:00' }, { schedule_slots: [] }],
  ['a service that is not listed', { service: 'NIGHT' }, { service_options: [{ service: 'STANDARD' }] }],
])('drops %s', (_, change, quote, kind = 'plain') => {
  const offer = { kind, quote: quote as DeliveryQuote, isFirst: true };
  const dropped = checkoutChoices({ ...FIRST_CHOICES, ...change }, { type: 'offered', offer });
  expect(dropped).toEqual({ ...FIRST_CHOICES, ...(change.day && { day: undefined, slotStart: undefined }) });
});

const TRUCK = { ...VAN, preference: 'TRUCK' };
it.each<[string, string, { vehicle?: string; isFirst?: boolean; vehicles?: object[]; isRequired?: boolean }]>([
  ['takes the only vehicle that carries the load', 'TRUCK', {}],
  ['asks a user who chose another one before', 'AUTO', { vehicle: 'VAN' }],
  ['asks where it is the only one since a later answer', 'AUTO', { isFirst: false }],
  ['asks which of several it is', 'AUTO', { vehicles: [VAN, TRUCK] }],
  ['takes none where none is needed', 'AUTO', { isRequired: false }],
])('%s', (_, taken, { vehicle = 'AUTO', isFirst = true, vehicles = [TRUCK], isRequired = true }) => {
  const quote = { vehicle_options: vehicles, vehicle_choice_required: isRequired } as DeliveryQuote;
  const offered = after(set({ vehicle }), { type: 'offered', offer: { kind: 'plain', quote, isFirst } });
  // As after a tap, a smaller load later goes without it.
  expect(offered).toMatchObject({ vehicle: taken, isForLoad: taken === 'TRUCK' });
});

it('keeps the vehicle that was tapped, and one that was taken by itself only while there is no other', () => {
  const offered = (...vehicles: object[]) => {
    const quote = { vehicle_options: vehicles, vehicle_choice_required: true } as DeliveryQuote;
    return { type: 'offered', offer: { kind: 'plain', quote, isFirst: true } } as const;
  };
  const vehicleAfter = (...actions: CheckoutAction[]) => after(...actions).vehicle;
  expect(vehicleAfter(offered(TRUCK), offered(TRUCK), offered(VAN, TRUCK))).toBe('AUTO');
  expect(vehicleAfter(set({ vehicle: 'TRUCK' }), offered(VAN, TRUCK))).toBe('TRUCK');
  expect(vehicleAfter(set({ vehicle: 'VAN' }), offered(TRUCK), offered(TRUCK))).toBe('AUTO');
});

it('asks for a time anew where the one that was tapped is not offered', () => {
  const offer = { kind: 'plain', quote: { timing_options: [NOW] } as DeliveryQuote, isFirst: true } as const;
  expect(after(set({ timing: 'DAYTIME' }), { type: 'offered', offer }).timing).toBe('SCHEDULED');
});

it.each<[string, Partial<CheckoutChoices>, object, CartKind?]>([
  [
    'all that is listed',
    { vehicle: 'VAN', timing: 'DAYTIME' },
    { vehicle_options: [VAN], timing_options: [NOW, DAYTIME] },
  ],
  ['an hour', { timing: 'SCHEDULED', day: 'Monday', slotStart: '10:00' }, { schedule_slots: [SLOT] }],
  ['what has fields of its own', { vehicle: 'TRUCK', doorService: 'SAME_DAY' }, {}],
  ['the vehicle whose answer lists no others', { vehicle: 'VAN' }, {}, 'build'],
])('keeps %s', (_, change, quote, kind = 'plain') => {
  const choices = { ...FIRST_CHOICES, ...change };
  const offer = { kind, quote: quote as DeliveryQuote, isFirst: kind === 'plain' };
  expect(checkoutChoices(choices, { type: 'offered', offer })).toBe(choices);
});
