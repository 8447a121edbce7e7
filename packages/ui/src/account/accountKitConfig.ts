import type { AppKey } from './appKey';
import { watchGoogleReturns } from './google/googleReturns';

export interface DeviceDescription {
  /** Such as "Marevo Agents". */
  label: string;
  /** Such as "android". */
  platform: string;
}

/** Returns the parsed JSON. Any status but 2xx rejects with an error that `isApiError` knows. */
export type AccountRequest = (path: string, options?: { method?: string; body?: unknown }) => Promise<unknown>;

export interface AccountKitConfig {
  app: AppKey;
  request: AccountRequest;
  device: () => DeviceDescription;
  /** Where the pictures of business categories lie. */
  imageBaseUrl?: () => string;
  currentLocation?: () => Promise<{ latitude: number; longitude: number } | null | undefined>;
}

let configuration: AccountKitConfig | undefined;

/**
 * Call it at start, before any account screen shows. There is one configuration for the whole process and the last
 * caller wins: an app that opens another app's feature set in between sets its own again afterwards.
 */
export function configureAccountKit(config: AccountKitConfig): void {
  configuration = config;
  watchGoogleReturns(config.app);
}

export function accountKitConfig(): AccountKitConfig {
  if (!configuration) {
    throw new Error('configureAccountKit() must be called before the Marevo account screens are used');
  }
  return configuration;
}

export const deviceInfo = () => accountKitConfig().device();
