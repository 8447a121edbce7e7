let address = '';

/** A "/" at the end is left out, since each path begins with one. */
export function setBaseUrl(url: string): void {
  address = url.replace(/\/$/, '');
}

export const apiAddress = () => address;
