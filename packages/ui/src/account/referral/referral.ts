import { randomBytes } from '@marevo/device';
import { accountKitConfig } from '../accountKitConfig';
import { pageQuery, pageStorage } from './browserPage';

const CODE_KEY = 'marevo.referralCode';
const VISITOR_KEY = 'marevo.referralVisitorToken';
const FORMAT = /^[A-Z2-9]{6,16}$/;

const TRIES = 3;
const WAIT_MS = 150;
/**
 * Failures because somebody signed in or out while the call ran. They say nothing about the code, which is sent again.
 */
const SESSION_CHANGED = ['Session changed during request.', 'Session changed. Open the screen again.'];

let running: Promise<void> | undefined;

/**
 * The code whose invite-and-earn link brought the person here, and the token of this browser.
 * @public
 */
export const pendingReferral = () => ({ code: pageStorage.get(CODE_KEY), visitorToken: pageStorage.get(VISITOR_KEY) });

/** What `pendingReferral` returns, once a capture that still runs is over. */
export async function settledReferral() {
  await running;
  return pendingReferral();
}

/**
 * Tells the server about the referral code in the page address. Never rejects.
 * @public
 */
export function captureReferralLink(): Promise<void> {
  if (running !== undefined) return running;
  const code = pageQuery('ref')?.trim().toUpperCase();
  const stored = pendingReferral();
  if (!code || !FORMAT.test(code) || (stored.code === code && stored.visitorToken)) return Promise.resolve();
  running = capture(code, stored.visitorToken ?? newVisitorToken()).finally(() => {
    running = undefined;
  });
  return running;
}

async function capture(code: string, visitorToken: string): Promise<void> {
  for (let attempt = 1; attempt <= TRIES; attempt++) {
    try {
      const body = { code, visitorToken };
      const answer = await accountKitConfig().request('/invite-earn/capture', { method: 'POST', body });
      const { captured, visitorToken: issued } = answer as { captured?: boolean; visitorToken?: string };
      if (issued) pageStorage.set(VISITOR_KEY, issued);
      if (captured === true) pageStorage.set(CODE_KEY, code);
      return;
    } catch (error) {
      if (!(error instanceof Error && SESSION_CHANGED.includes(error.message))) return;
      if (attempt < TRIES) await new Promise((resolve) => setTimeout(resolve, attempt * WAIT_MS));
    }
  }
}

function newVisitorToken(): string {
  return Array.from(randomBytes(24), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

export const rememberReferralCode = (code: string) => pageStorage.set(CODE_KEY, code.trim().toUpperCase());

/** Forgets the code, but keeps the visitor token. */
export const clearReferralLink = () => pageStorage.remove(CODE_KEY);
