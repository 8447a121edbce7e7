/** The name of an account as part of a storage key: four hexadecimal digits for each code unit. */
export const storageName = (account: string): string =>
  Array.from({ length: account.length }, (_, index) => account.charCodeAt(index).toString(16).padStart(4, '0')).join(
    '',
  );
