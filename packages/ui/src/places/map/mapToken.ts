import { settings } from '@marevo/device';

let held = '';

/** The token without blanks around it, or an empty text if it is not a public one. */
export function publicMapboxToken(candidate: string | null | undefined): string {
  const token = candidate?.trim() ?? '';
  return token.startsWith(settings.mapTokenPrefix) ? token : '';
}

/** All maps without a token of their own are drawn with this one. */
export function setMapboxPublicToken(candidate: string | null | undefined): void {
  held = publicMapboxToken(candidate);
}

export const currentMapboxToken = (): string => held;
