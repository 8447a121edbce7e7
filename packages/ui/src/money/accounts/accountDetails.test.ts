import { type AccountDetails, areDetailsComplete, NO_DETAILS } from './accountDetails';

const bank: Partial<AccountDetails> = {
  bank: true,
  bankName: 'Lakeview',
  bankCode: ' abcdug2l ',
  accountHolderName: 'Grace',
  accountNumber: '12345 ',
  accountNumberConfirmation: ' 12345',
};
const number = (digits: number) => ({
  accountNumber: '1'.repeat(digits),
  accountNumberConfirmation: '1'.repeat(digits),
});

it.each<[boolean, string, Partial<AccountDetails>]>([
  [true, 'a phone number of 10 characters', { msisdn: ' 0772123456 ' }],
  [false, 'a shorter one', { msisdn: '0772 12345' }],
  [false, 'a network that is not offered', { msisdn: '0772123456', network: 'OTHER' }],
  [true, 'a bank account', bank],
  [true, 'numbers in groups, as banks print them', { ...bank, accountNumber: '123 45', bankCode: 'ABCD UG 2L' }],
  [true, 'a bank code of 11 characters', { ...bank, bankCode: 'ABCDUG2LXXX' }],
  [false, 'a bank code of 10 characters', { ...bank, bankCode: 'ABCDUG2L12' }],
  [false, 'a bank of another country', { ...bank, bankCode: 'ABCDKE2L' }],
  [true, 'an account number of 34 digits', { ...bank, ...number(34) }],
  [false, 'one of 35 digits', { ...bank, ...number(35) }],
  [false, 'one of 4 digits', { ...bank, ...number(4) }],
  [false, 'another number the second time', { ...bank, accountNumberConfirmation: '123 46' }],
  [false, 'no name on the account', { ...bank, accountHolderName: ' ' }],
])('answers %p for %s', (complete, _, details) => {
  expect(areDetailsComplete({ ...NO_DETAILS, ...details }, ['MTN', 'AIRTEL'])).toBe(complete);
});
