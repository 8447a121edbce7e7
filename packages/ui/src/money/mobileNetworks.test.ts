import { describePayout } from '../partners/fields/describePayout';
import { describeAccount } from './accounts/describeAccount';

it.each([
  ['MTN', 'MTN MoMo · 0772', 'MTN Mobile Money: 0772'],
  ['AIRTEL', 'Airtel Money · 0772', 'Airtel Money: 0772'],
  ['LYCA', 'LYCA · 0772', 'LYCA: 0772'],
])('names the network %s, and none by the name of another', (provider, account, payout) => {
  const accountType = 'MOBILE_MONEY';
  expect(describeAccount({ accountType, provider, msisdn: '0772' })).toBe(account);
  expect(describePayout({ id: 'p1', accountType, provider, msisdnMasked: '0772' })).toBe(payout);
});
