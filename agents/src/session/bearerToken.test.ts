/*
 * Checks that typed text outlives a sign-out only for the same agent.
 */
import { perSignIn } from '@marevo/ui/writes';
import { setBearerToken } from './bearerToken';

const typed = perSignIn(() => ({ text: '' }));

it.each([
  ['who signs in again after the end of a session', 'grace', 'One bag is missing'],
  ['but no other agent', 'moses', ''],
  ['nor one whom the server does not name', undefined, ''],
])('keeps what an agent has typed for them, %s', (_, next, text) => {
  setBearerToken('t1', 'grace');
  typed('complaint').text = 'One bag is missing';
  // `lastAgent` stays "grace" here, which is what the next sign-in is compared with.
  setBearerToken(undefined);
  setBearerToken('t2', next);
  expect(typed('complaint').text).toBe(text);
});
