import { previewPlace, reverseGeocode } from '../api/calls/mapping';
import { formatLatLng, parseLatLng } from './latLng';

const answerWith = (answer: unknown) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(answer)));
const results = [{ name: 'Gate', address: { formattedAddress: 'Bombo Road' } }];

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

it('gives no name when the server can’t be asked', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  expect(await previewPlace({ lat: 0, lng: 0 })).toEqual({});
});

it('reads and writes a point as text', () => {
  expect(parseLatLng(' 0.5 ', '32.1')).toEqual({ lat: 0.5, lng: 32.1 });
  for (const latitude of ['', ' ', '91', 'north']) expect(parseLatLng(latitude, '32')).toBeUndefined();
  expect(formatLatLng({ lat: -0.5, lng: 32 })).toBe('-0.50000, 32.00000');
});
