/** An amount as the server writes it, grouped: "UGX 250,000.50", and without decimals that are 0. */
export function formatMoneyText(amount: string): string {
  const [whole = '', decimals = ''] = amount.split('.');
  return `UGX ${whole.replace(/\B(?=(\d{3})+$)/g, ',')}${/^0*$/.test(decimals) ? '' : `.${decimals}`}`;
}
