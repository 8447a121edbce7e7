/** "UGX 2,500" for "2500.00"; "—" for anything but a plain amount. */
export function instalmentMoney(amount: unknown): string {
  const [, whole, decimals = ''] = /^(\d+)(?:\.(\d{1,2}))?$/.exec(String(amount)) ?? [];
  if (whole === undefined) return '—';
  const cents = decimals.replace(/0+$/, '');
  return `UGX ${whole.replace(/\B(?=(\d{3})+$)/g, ',')}${cents && `.${cents}`}`;
}
