/** "UGX 150,000.50" for "150000.50": the decimals as the server wrote them, and none where they are "00". */
export function instalmentAmount(amount: string): string {
  const [whole = '', decimals = '00'] = amount.split('.');
  return `UGX ${whole.replace(/\B(?=(\d{3})+$)/g, ',')}${decimals === '00' ? '' : `.${decimals}`}`;
}
