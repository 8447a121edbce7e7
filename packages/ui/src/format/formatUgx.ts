/** An amount such as "UGX 2,500.5". Text that is no number comes back as it is; "-" if the server left it out. */
export function formatUgx(amount: number | string): string {
  if (amount == null) return '-';
  return Number.isNaN(Number(amount)) ? String(amount) : `UGX ${formatNumber(amount)}`;
}

/** An amount with its decimals as the server wrote them: "UGX 250,000.50", and "UGX 250,000" for "250000.00". */
export function formatMoneyText(amount: string, currency = 'UGX'): string {
  if (amount == null) return '-';
  const [whole = '', decimals = ''] = String(amount).split('.');
  return `${currency} ${grouped(whole)}${/^0*$/.test(decimals) ? '' : `.${decimals}`}`;
}

/** An amount as `formatUgx` writes it, but without the currency and with at most `decimals` decimals. */
export function formatNumber(value: number | string, decimals = 2): string {
  const number = Number(value);
  return Number.isNaN(number) ? String(value) : decimalText(number, decimals);
}

/**
 * A number with "," between thousands and at most `places` decimals. It is written here and not by the phone's own
 * formatter, whose rounding differs from one Android version to the next.
 */
export function decimalText(value: number, places = 2): string {
  const sign = value < 0 ? '-' : '';
  if (!Number.isFinite(value)) return `${sign}∞`;
  // Rounds the digits that people see: 1.005 becomes 1.01, although its stored value is a little below.
  const [mantissa = '', exponent] = Math.abs(value).toExponential().split('e');
  const digits = mantissa.replace('.', '');
  const kept = Number(exponent) + 1 + places;
  const roundedUp = digits.charAt(kept) >= '5' ? 1n : 0n;
  const steps = BigInt(digits.slice(0, Math.max(kept, 0)).padEnd(kept, '0')) + roundedUp;
  if (steps === 0n) return '0';

  const text = steps.toString().padStart(places + 1, '0');
  const whole = grouped(text.slice(0, text.length - places));
  const decimals = text.slice(text.length - places).replace(/0+$/, '');
  return sign + whole + (decimals && `.${decimals}`);
}

const grouped = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ',');
