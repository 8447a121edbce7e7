import { keyValueStore } from '@marevo/device';
import { createSessionVault, disableStaffPush } from '@marevo/ui';
import { apiFetch } from '../api/apiFetch';
import { setAuthToken } from '../api/clientSession';
import type { MerchantSession } from './MerchantAuthContext';

/** How long signing out waits for the server to forget this phone. */
const PUSH_MS = 2000;

interface SignInView {
  session: MerchantSession | null;
  loading: boolean;
}

const nothing = () => undefined;

/** The sign-in of a merchant on this device. The vault keeps writes in order, so a late one can't bring it back. */
export class MerchantSignIn {
  private view: SignInView = { session: null, loading: true };
  private readonly listeners = new Set<() => void>();

  readonly getView = () => this.view;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Signs in with what the phone has kept. Returns a function that stops this, so that a late read does nothing. */
  readonly restore = (): (() => void) => {
    let isWanted = true;
    void sessionVault
      .get()
      .then(readSession)
      .catch(() => null)
      // Somebody may have signed in or out while the phone was being read.
      .then((kept) => isWanted && this.view.loading && this.show(kept));
    return () => {
      isWanted = false;
    };
  };

  readonly login = (session: MerchantSession): void => {
    sessionVault.set(JSON.stringify(session)).catch(nothing);
    this.show(session);
  };

  readonly logout = async (): Promise<void> => {
    if (this.view.loading) return this.end();
    const leaving = this.view.session;
    const forgetPhone = disableStaffPush((token) =>
      apiFetch('/merchants/push-token', { method: 'DELETE', body: { token } }),
    );
    await Promise.race([forgetPhone, new Promise((resolve) => setTimeout(resolve, PUSH_MS))]);
    if (this.view.session !== leaving) return;
    apiFetch('/auth/logout', { method: 'POST' }).catch(nothing);
    this.end();
  };

  /** Signs out on this device alone, as when the server no longer takes the token. */
  readonly end = (): void => {
    sessionVault.remove().catch(nothing);
    this.show(null);
  };

  private show(session: MerchantSession | null): void {
    setAuthToken(session?.token ?? null);
    this.view = { session, loading: false };
    for (const listener of this.listeners) listener();
  }
}

function readSession(text: string | null): MerchantSession | null {
  if (!text) return null;
  const session: MerchantSession | null = JSON.parse(text);
  // If the expiry can't be read, the server decides whether the session still holds.
  return session?.token && !(Date.parse(session.expiresAt) < Date.now()) ? session : null;
}

/** Keeps the sign-in of a merchant on this device after the app has ended. */
const sessionVault = createSessionVault('marevo_merchants_session', keyValueStore);
