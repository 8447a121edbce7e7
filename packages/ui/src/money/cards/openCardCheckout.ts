import { links, settings } from '@marevo/device';

/**
 * Opens the card payment provider's page in the system browser, and no other page. Returns whether it opened: only the
 * server knows what became of the payment.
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
  // Refuses all other letters: the phone's parser leaves them as they are, but a browser may read a "／" as the end of
  // the host.
  const plain = /^[a-z\d.-]+$/.test(hostname);
  const domain = settings.cardPaymentDomain;
  const atProvider = hostname === domain || hostname.endsWith(`.${domain}`);
  return protocol === 'https:' && !username && !password && plain && atProvider;
}
