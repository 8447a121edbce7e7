/** Writes the account's name out in full, so that two accounts never share a key. */
export function exactOfflineAccountKey(account: string): string {
  const units = Array.from({ length: account.length }, (_, index) => account.charCodeAt(index));
  return `v2-${units.map((unit) => unit.toString(16).padStart(4, '0')).join('')}`;
}

export function hashedAccountKey(account: string): string {
  let hash = 5381;
  for (let index = 0; index < account.length; index++) hash = (hash * 33 + account.charCodeAt(index)) | 0;
  return (hash >>> 0).toString(36);
}
