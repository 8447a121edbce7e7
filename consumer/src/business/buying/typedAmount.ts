/** The most digits that an amount can have. */
export const AMOUNT_LENGTH = 13;
const MOST = 1_000_000_000_000;

/** The whole shillings that were typed. Nothing for any other text. */
export function typedAmount(text: string): number | undefined {
  const amount = /^\d{1,13}$/.test(text) ? Number(text) : 0;
  return amount > 0 && amount <= MOST ? amount : undefined;
}

/** An amount of the server as it is typed: "500000" for "500000.00". */
export const amountToType = (amount: string | number | null | undefined): string =>
  String(amount ?? '').replace(/\.0*$/, '');

/** Why a typed amount can't be sent. An empty field says nothing. */
export const amountProblem = (text: string): string | undefined =>
  text !== '' && typedAmount(text) === undefined ? 'Use digits only, such as 500000.' : undefined;
