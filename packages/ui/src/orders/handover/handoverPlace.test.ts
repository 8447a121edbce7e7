import { answers, resetDevice } from '@marevo/device/testing';
import { captureHandoverPlace, setHandoverLocationSource } from './handoverPlace';

const now = '2026-03-02T09:00:00.000Z';

beforeEach(() => {
  resetDevice();
  jest.useFakeTimers({ now: new Date(now) });
});
afterEach(() => jest.useRealTimers());

it('asks the phone unless another source is set', async () => {
  expect(await captureHandoverPlace()).toEqual({ ...answers.position, capturedAt: now });
  answers.position = null;
  expect(await captureHandoverPlace()).toEqual({ capturedAt: now });
});

it.each([
  ['a position', async () => ({ latitude: 0.3, longitude: 32.5 }), { latitude: 0.3, longitude: 32.5 }],
  ['half a position', async () => ({ latitude: 0.3, longitude: Number.NaN }), {}],
  ['no source', null, {}],
  ['a source without an answer', () => new Promise<undefined>(() => undefined), {}],
])('records the time with %s', async (_, source, position) => {
  setHandoverLocationSource(source);
  const place = captureHandoverPlace();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await place).toEqual({ ...position, capturedAt: now });
});
