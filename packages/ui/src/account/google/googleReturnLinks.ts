import { links } from '@marevo/device';
import type { AppKey } from '../appKey';

export const GOOGLE_NATIVE_RETURN: Record<AppKey, string> = {
  CUSTOMER: 'marevo://google-auth',
  MERCHANT: 'marevo-merchants://google-auth',
  RIDER: 'marevo-delivery://google-auth',
  OPERATOR: 'marevo-operations://google-auth',
  PARTNER_ORG_USER: 'marevo-pudo://google-auth',
  MAREVO_AGENT: 'marevo-agents://google-auth',
};

/** Where the server sends people back to after Google's page. */
export const googleReturnUri = (app: AppKey): string => GOOGLE_NATIVE_RETURN[app];

export const openGooglePage = (address: string): Promise<void> => links.open(address);

/**
 * The latest link. As long as the app runs, the phone names it as the one that opened the app, but it counts only once.
 */
let latest: string | undefined;

/** Reports each link that leads to the app's own return address, also the one that started the app. */
export function watchReturnLinks(app: AppKey, report: (link: string) => void): () => void {
  const address = googleReturnUri(app);
  const check = (link: string) => {
    latest = link;
    const [start] = link.split(/[?#]/);
    if (start === address || start === `${address}/`) report(link);
  };
  const checkOpening = (link: string | null) => {
    if (link && link !== latest) check(link);
  };
  links.opening().then(checkOpening, () => undefined);
  return links.onLink(check);
}
