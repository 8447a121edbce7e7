/*
 * Checks how a point gets its name, how coordinates are read and written, and how the place form
 * treats directions and area when the mark moves. The form cases run a list of actions through the
 * reducer and look at the state that comes out, so the order within a list is what is tested.
 */
import { previewPlace, reverseGeocode } from '../api/calls/mapping';
import type { SavedLocation } from '../api/calls/savedLocations';
import { formatLatLng, parseLatLng } from './latLng';
import { formFor, isWayInDoubt, type PlaceFormAction, placeForm, withoutPosition } from './placeForm';

/**
 * The mock hands out one and the same response, whose body can be read only once. It has to be set
 * again before each further request.
 */
const answerWith = (answer: unknown) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(answer)));
const results = [{ name: 'Gate', address: { formattedAddress: 'Bombo Road' } }];

// The last two columns are the preview's label and the plain address. They differ only in the
// first row: the preview prefers the area's label, while the address passes over it. Without
// either, the name of the first result serves for both.
it.each([
  ['the area', { results, area: { label: 'Wandegeya', wardId: 'w1' } }, 'Wandegeya', 'Bombo Road'],
  ['the address', { results, area: { wardId: 'w1' } }, 'Bombo Road', 'Bombo Road'],
  ['what stands there', { results: [{ name: 'Gate' }] }, 'Gate', 'Gate'],
  ['nothing', { results: [] }, undefined, undefined],
])('names a point by %s', async (_, answer, label, address) => {
  const sent = answerWith(answer);
  expect((await previewPlace({ lat: 0.3, lng: 32.5 })).label).toBe(label);
  expect(String(sent.mock.calls[0]?.[0])).toMatch(/\/reverse\?lat=0\.3&lng=32\.5&limit=1&include_area=1$/);
  answerWith(answer);
  expect(await reverseGeocode({ lat: 0.3, lng: 32.5 })).toBe(address);
});

// A lost connection has to give an empty preview, not a rejection, so that callers need no catch.
it('gives no name when the server can’t be asked', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  expect(await previewPlace({ lat: 0, lng: 0 })).toEqual({});
});

it('reads and writes a point as text', () => {
  expect(parseLatLng(' 0.5 ', '32.1')).toEqual({ lat: 0.5, lng: 32.1 });
  // Blank text must be refused explicitly, since Number('') is 0 and would pass for a point on the
  // equator. 91 is beyond the highest latitude.
  for (const latitude of ['', ' ', '91', 'north']) expect(parseLatLng(latitude, '32')).toBeUndefined();
  expect(formatLatLng({ lat: -0.5, lng: 32 })).toBe('-0.50000, 32.00000');
});

describe('the way to a place', () => {
  const WAY = 'Stage 4, ask for Mama Betty';
  const point = (lat: number): PlaceFormAction => ({ type: 'point', point: { lat, lng: 32.6 } });
  // The second point is 0.0012 degrees of latitude from the first, about 130 metres, and counts as
  // the same spot. The third is 0.04 degrees away, over 4 kilometres, and counts as another house.
  const [here, putRight, atHerSisters] = [point(0.3), point(0.3012), point(0.34)] as const;
  const words = (way: string): PlaceFormAction => ({ type: 'details', details: { deliveryInstructions: way } });
  const home = { latitude: 0.3, longitude: 32.6, delivery_instructions: WAY } as SavedLocation;

  const answer = (fits: boolean): PlaceFormAction => ({ type: 'wayAnswered', fits });

  // Directions belong to the spot for which they were typed or confirmed. On the way back they are
  // in doubt again, because the yes has tied them to the sister's house. A no empties them, and
  // typing there settles the question without an answer.
  it.each<[string, SavedLocation | undefined, PlaceFormAction[], boolean, string]>([
    ['is asked for at another house', undefined, [here, words(WAY), atHerSisters], true, WAY],
    ['is asked for where a saved place moves', home, [atHerSisters], true, WAY],
    ['is kept by a yes', home, [atHerSisters, answer(true)], false, WAY],
    ['goes by a no', home, [atHerSisters, answer(false)], false, ''],
    ['is right as it is typed there', home, [atHerSisters, words('Blue gate')], false, 'Blue gate'],
    ['stays where a mark is only put right', undefined, [here, words(WAY), putRight], false, WAY],
    ['belongs to the next point where it was typed first', undefined, [words(WAY), here], false, WAY],
    ['is asked for again on the way back', home, [atHerSisters, answer(true), here], true, WAY],
  ])('%s', (_, place, actions, isAsked, way) => {
    const form = actions.reduce(placeForm, formFor(place));
    expect([isWayInDoubt(form), form.details.deliveryInstructions]).toEqual([isAsked, way]);
  });

  // Taking the position out must not forget the spot of the directions: a later point close to it
  // raises no doubt, a distant one does.
  it('still belongs to its spot once the agent stands elsewhere', () => {
    const gps: PlaceFormAction = { type: 'captured', method: 'GPS' };
    const left = withoutPosition([gps, here, words(WAY)].reduce(placeForm, formFor()));
    expect([putRight, atHerSisters].map((next) => isWayInDoubt(placeForm(left, next)))).toEqual([false, true]);
  });
});

describe('the area of a place', () => {
  const point = (lat: number): PlaceFormAction => ({ type: 'point', point: { lat, lng: 32.6 } });
  const [here, putRight, elsewhere] = [point(0.3), point(0.3012), point(0.34)] as const;
  const chosen: PlaceFormAction = { type: 'details', details: { wardId: 'nakasero' } };
  const onMap: PlaceFormAction = { type: 'areaFound', area: { wardId: 'kabalagala' } };
  const older = { latitude: 0.3, longitude: 32.6 } as SavedLocation;

  // Each list ends with a move of the mark. A chosen area survives a first mark or a small
  // correction, but gives way to the map's at another house. A saved place without an area takes
  // the map's even after a small move.
  it.each<[string, SavedLocation | undefined, PlaceFormAction[], string]>([
    ['stays as it was chosen before the mark', undefined, [chosen, here], 'nakasero'],
    ['stays where the mark is put right', undefined, [here, onMap, chosen, putRight], 'nakasero'],
    ['is the one on the map at another house', undefined, [here, chosen, elsewhere], 'kabalagala'],
    ['is the one on the map where an older place had none', older, [putRight], 'kabalagala'],
  ])('%s', (_, place, actions, wardId) => {
    const moved = actions.reduce(placeForm, formFor(place));
    const form = placeForm(moved, onMap);
    // The move drops the area found for the earlier point, hence undefined at first. The new
    // answer is then noted even where the user's own choice stays.
    expect([moved.mapWardId, form.mapWardId, form.details.wardId]).toEqual([undefined, 'kabalagala', wardId]);
  });
});
