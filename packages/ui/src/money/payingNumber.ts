import { normalizeConsumerRegistrationPhone } from '../account/signUp/normalizeConsumerRegistrationPhone';

/** Whether this is a whole Ugandan number, which can be asked to pay. */
export const isPayingNumber = (typed: string): boolean =>
  normalizeConsumerRegistrationPhone(typed)?.startsWith('+256') === true;

/** How the numbers of each network begin. */
const BEGINNINGS = [
  { network: 'MTN', name: 'MTN', digits: /^\+256(39|76|77|78)/ },
  { network: 'AIRTEL', name: 'Airtel', digits: /^\+256(70|74|75)/ },
];

/**
 * Questions a number that begins like those of another network than the chosen one. No more than that: people take
 * their numbers along when they change their network.
 */
export function networkDoubt(typed: string, network: string, advice = 'Check the network above.'): string | undefined {
  const phone = normalizeConsumerRegistrationPhone(typed) ?? '';
  const likely = BEGINNINGS.find(({ digits }) => digits.test(phone));
  if (!likely || likely.network === network) return undefined;
  return `This looks like an ${likely.name} number. ${advice}`;
}

/**
 * The texts of a field for a number that pays. While the user types, a hint says what is missing; once they leave the
 * field, it becomes an error. Coming only then, it would move "Pay" away from the mouse that is clicking it.
 * Where a `network` is chosen above the field, the hint also questions a number that looks like one of another.
 */
export function payingNumberNotes(typed: string, network?: string) {
  const isMissing = typed.trim() !== '' && !isPayingNumber(typed);
  const text = isMissing ? 'Type a whole Ugandan number, for example 0701 234 567.' : undefined;
  return { helperText: text ?? (network && networkDoubt(typed, network)), problem: text };
}
