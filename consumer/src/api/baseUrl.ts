import { settings } from '@marevo/device';

let address: string = settings.apiAddress;

/** The address comes without a "/" at its end. */
export function setBaseUrl(url: string): void {
  address = url;
}

/** Also goes before relative links of pictures and files. */
export const getApiBaseUrl = () => address;
