import { changeEmail } from './securityChange';
import type { SecuritySettings } from './securitySettings';

it.each([
  ['New@example.com', true, true],
  ['new@example.com', false, false],
  ['old@example.com', true, false],
])('after a lost answer the address %s, verified: %s, counts as the new one: %s', (destination, verified, isMade) => {
  const settings = { contacts: { email: { destination, verified } } } as SecuritySettings;
  expect(changeEmail('new@example.com', '123456').isMade(settings)).toBe(isMade);
});
