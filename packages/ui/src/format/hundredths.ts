/** A sum in whole hundredths. Sums are compared and added in this form: as plain numbers, 0.1 + 0.2 is more than 0.3. */
export const hundredths = (sum: number | string): number => Math.round(Number(sum) * 100);

/** The hundredths of a text that is exactly an amount, such as "1500" or "12.5"; undefined for any other text. */
export function exactHundredths(amount: string): number | undefined {
  const [, whole, decimals = ''] = /^(\d+)(?:\.(\d{1,2}))?$/.exec(amount) ?? [];
  const value = Number(whole) * 100 + Number(decimals.padEnd(2, '0'));
  return Number.isSafeInteger(value) ? value : undefined;
}

/** A sum in hundredths as the server writes it: "12.50". */
export const textOfHundredths = (sum: number): string =>
  `${Math.floor(sum / 100)}.${String(sum % 100).padStart(2, '0')}`;
