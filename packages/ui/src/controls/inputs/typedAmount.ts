import { plainDigits } from './plainDigits';

export interface AmountKind {
  /** Takes an amount with hundredths, too. */
  cents?: boolean;
  /** What may stand beside the digits. Shillings by default. */
  currency?: string;
}

/**
 * The amount that was typed or pasted, in plain digits: "1500000" for "1,500,000.00", "1 500 000" or "1.500.000". Empty
 * when nothing was typed, and undefined for what can't be read surely.
 */
export function typedAmount(text: string, { cents = false, currency = 'UGX' }: AmountKind = {}): string | undefined {
  const typed = withoutCurrency(plainDigits(text).trim(), currency);
  if (typed === '') return text.trim() === '' ? '' : undefined;
  const [, whole = '', decimals = ''] = AMOUNT.exec(typed) ?? POINTED_AMOUNT.exec(typed) ?? [];
  const hasCents = /[1-9]/.test(decimals);
  // "1.500" is 1,500 if there are no hundredths. Otherwise it may as well be one and a half.
  const isUnclear = cents && /^\d+\.\d{3}$/.test(typed);
  if (whole === '' || isUnclear || (hasCents && !cents)) return undefined;
  return whole.replace(/\D/g, '').replace(/^0+(?=\d)/, '') + (hasCents ? `.${decimals}` : '');
}

/**
 * An amount of the server as its user would type it: "500000" for "500000.00". Behind two decimals a slip of the finger
 * would change cents in place of shillings.
 */
export function amountToType(amount: string | number | null | undefined): string {
  const text = String(amount ?? '');
  return typedAmount(text, { cents: true }) ?? text;
}

/** Digits, or groups of three behind one kind of separator, and up to two decimals. */
const AMOUNT = /^(\d+|[1-9]\d{0,2}(?:,\d{3})+|[1-9]\d{0,2}(?:\s\d{3})+)(?:\.(\d{0,2}))?$/;
const POINTED_AMOUNT = /^([1-9]\d{0,2}(?:\.\d{3})+)$/;

/** "UGX 20,000", "Shs. 20,000", "20,000 shs" and "20,000/=" name the shillings, too, and "UGX 20,000/=" does so twice. */
function withoutCurrency(text: string, currency: string): string {
  const upper = text.toUpperCase();
  const [start, end] = [upper.startsWith(currency), upper.endsWith(currency)];
  const amount = (start ? text.slice(currency.length) : end ? text.slice(0, -currency.length) : text).trim();
  return currency === 'UGX' ? amount.replace(/^u?shs?\.?\s*(?=\d)|\s*(u?shs?\.?|\/[=-])$/gi, '') : amount;
}
