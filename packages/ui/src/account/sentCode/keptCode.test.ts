import { answers, resetDevice } from '@marevo/device/testing';
import { dropCode, findCode, keepCode, NOBODY } from './keptCode';

const SENT_AT = Date.parse('2026-03-01T12:00:00Z');
const CODE = { account: 'grace', name: 'email', sentAt: SENT_AT, facts: { token: 'secret' } };

beforeEach(() => {
  resetDevice();
  jest.useFakeTimers({ now: SENT_AT });
});
afterEach(() => jest.useRealTimers());

it.each([
  ['for almost 5 minutes', 299_999, () => undefined, true],
  ['not for longer', 300_000, () => undefined, false],
  ["not once the phone's clock was put back", -1, () => undefined, false],
  ['not after its use', 0, () => dropCode('grace', 'email'), false],
  ['also where another one is given up', 0, () => dropCode('grace', 'payout'), true],
  ['also where another one is looked for', 0, () => findCode('grace', 'payout'), true],
  ['for nobody else', 0, async () => expect(await findCode('ruth', 'email')).toBeUndefined(), true],
  ['not after a sign-out', 0, () => findCode(NOBODY, 'sign-in'), false],
  ['not for a newer one', 0, () => keepCode({ ...CODE, name: 'payout' }), false],
])('is kept %s', async (_, ageMs, meanwhile, isKept) => {
  await keepCode(CODE);
  await meanwhile();
  jest.setSystemTime(SENT_AT + ageMs);
  expect(await findCode('grace', 'email')).toEqual(isKept ? CODE : undefined);
});

it('lies in the secure store, or else in memory', async () => {
  await keepCode(CODE);
  expect(JSON.stringify([...answers.storedItems])).not.toContain('secret');
  expect(JSON.stringify([...answers.secureItems])).toContain('secret');

  resetDevice();
  answers.secureStoreAvailable = false;
  await keepCode(CODE);
  expect(answers.storedItems.size).toBe(0);
  expect(await findCode('grace', 'email')).toEqual(CODE);
  await dropCode('grace', 'email');
  expect(await findCode('grace', 'email')).toBeUndefined();
});
