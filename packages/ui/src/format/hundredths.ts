/** A sum in whole hundredths. Sums are compared and added in this form: as plain numbers, 0.1 + 0.2 is more than 0.3. */
export const hundredths = (sum: number | string): number => Math.round(Number(sum) * 100);
