/*
 * Turns typed account details into a record that holds only a masked number. Both kinds of account
 * are checked in full before masking, and the first problem ends the work with a refusal.
 */
import { type PayoutAccount, payoutAccount } from '../records/payoutAccount';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { phoneNumber } from './phoneNumber';

const masked = (value: string) => `•••• ${value.slice(-4)}`;

/** The account that a person typed, or a refusal. */
export function newPayoutAccount(body: Record<string, unknown>): PayoutAccount {
  const accountHolderName = text(body.accountHolderName);
  // Anything but BANK, even a missing type, is read as mobile money.
  if (body.accountType !== 'BANK') {
    const msisdnMasked = masked(phoneNumber(text(body.msisdn), 'msisdn'));
    return payoutAccount({ provider: text(body.provider), msisdnMasked, accountHolderName });
  }
  const number = text(body.accountNumber);
  const bankName = text(body.bankName);
  if (!accountHolderName || !bankName || !number) throw new Refusal(400, 'Fill in the bank account details.');
  // Must compare the full numbers, since masked ones would agree whenever their last four
  // characters do.
  if (number !== text(body.accountNumberConfirmation)) {
    throw new Refusal(400, 'The two account numbers differ.', { field: 'accountNumberConfirmation' });
  }
  return payoutAccount({
    accountType: 'BANK',
    provider: undefined,
    msisdnMasked: undefined,
    bankName,
    accountNumberMasked: masked(number),
    accountHolderName,
  });
}
