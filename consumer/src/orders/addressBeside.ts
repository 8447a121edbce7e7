const plain = (text?: string | null) => text?.trim().toLowerCase();

/** The address to show below a place's name. Left out if it only repeats the name. */
export const addressBeside = (name?: string | null, address?: string | null): string | undefined =>
  address && plain(address) !== plain(name) ? address : undefined;
