let address = '';

/** One "/" at the end goes, so that paths can follow as they are. */
export function setBaseUrl(url: string): void {
  address = url.replace(/\/$/, '');
}

export const apiAddress = () => address;
