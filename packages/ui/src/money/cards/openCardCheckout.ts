import { links, settings } from '@marevo/device';

/**
 * Opens the card payment provider's page in the system browser, and no other page. False: it did not open. What became
 * of the payment only the server knows.
 */
export async function openCardCheckout(address?: string | null): Promise<boolean> {
  try {
    const page = new URL(address ?? '');
    if (!isCardPage(page)) return false;
    await links.open(page.href);
    return true;
  } catch {
    return false;
  }
}

function isCardPage({ protocol, username, password, hostname }: URL): boolean {
  // The phone's parser leaves other letters as they are, where a browser may read a "／" as the end of the host.
  const plain = /^[a-z\d.-]+$/.test(hostname);
  const domain = settings.cardPaymentDomain;
  const atProvider = hostname === domain || hostname.endsWith(`.${domain}`);
  return protocol === 'https:' && !username && !password && plain && atProvider;
}
