import { ViewStore } from '@marevo/ui/writes';
import { apiFetch } from '../api/apiFetch';
import { setAuthToken } from '../api/clientSession';
import type { ConsumerAuthContext } from './ConsumerAuthContext';
import {
  CANNOT_SIGN_IN,
  type ConsumerSession,
  consumerSessionFromResponse,
  isRestorableSession,
} from './ConsumerSession';
import { devLogin } from './devLogin';
import { endAlerts, finishEndingAlerts, noteSignIn } from './endAlerts';
import { clearDeliveryPins, setDeliveryPinAccount } from './savedDeliveryPins';
import { sessionVault, withStartupDeadline } from './sessionVault';

type SignInView = Pick<
  ConsumerAuthContext,
  'session' | 'loading' | 'restoreFailed' | 'sessionNotice' | 'persistenceFailed'
>;

const SIGN_IN_AGAIN = 'Continue with Google to sign in again.';
const ENDED = 'Your sign-in has ended. Continue with Google to sign in again.';

const SIGNED_OUT: SignInView = {
  session: null,
  loading: false,
  restoreFailed: false,
  sessionNotice: null,
  persistenceFailed: false,
};

const ignore = () => undefined;

/**
 * The sign-in of a customer on this device, from its restore to its end. Each sign-in, sign-out and new try begins a
 * chapter; a step that ends in a later chapter than it began changes nothing.
 */
export class CustomerSignIn extends ViewStore<SignInView> {
  private chapter = 0;
  private isResetting = false;

  constructor(
    /** Called before the client learns of a sign-in or sign-out. */
    private readonly onSessionChange: () => void,
  ) {
    super({ ...SIGNED_OUT, loading: true });
  }

  /** Restores the sign-in. That stops when the returned function is called. */
  readonly start = () => {
    void this.restore().then(finishEndingAlerts);
    return () => void this.begin();
  };

  readonly login = (session: ConsumerSession) => {
    if (!isRestorableSession(session)) throw new Error(CANNOT_SIGN_IN);
    if (this.isResetting) throw new Error('Marevo is still opening. Try again.');
    this.begin();
    this.apply(session);
    void this.store(session);
  };

  /** The server is told with the old token, and nobody waits for its answer. */
  readonly logout = () => {
    apiFetch('/auth/logout', { method: 'POST' }).catch(ignore);
    void clearDeliveryPins();
    this.signOut(null);
  };

  /**
   * The session has reached its end, or the server does not take it any more. The delivery PINs stay: orders on their
   * way still come, and the customer who signs in again needs them.
   */
  readonly end = () => this.signOut(ENDED);

  readonly retryRestore = () => {
    if (this.isResetting || this.view.session) return;
    this.begin();
    this.show({ restoreFailed: false, loading: true });
    void this.restore();
  };

  readonly resetRestore = () => {
    if (this.isResetting || this.view.session) return;
    this.isResetting = true;
    const isCurrent = this.begin();
    this.show({ restoreFailed: false, loading: true });
    withStartupDeadline(sessionVault.remove())
      .then(
        () => isCurrent() && this.show({ sessionNotice: SIGN_IN_AGAIN, loading: false }),
        () => isCurrent() && this.show({ restoreFailed: true, loading: false }),
      )
      .finally(() => {
        this.isResetting = false;
      });
  };

  readonly retryPersistence = () => {
    const { session } = this.view;
    if (isRestorableSession(session)) void this.store(session);
  };

  private begin(): () => boolean {
    this.chapter += 1;
    return this.sameChapter();
  }

  private sameChapter(): () => boolean {
    const { chapter } = this;
    return () => chapter === this.chapter;
  }

  private apply(session: ConsumerSession): void {
    this.onSessionChange();
    setDeliveryPinAccount(session.customerId);
    setAuthToken(session.token, session.customerId);
    void noteSignIn();
    this.show({ ...SIGNED_OUT, session });
  }

  private signOut(sessionNotice: string | null): void {
    this.begin();
    setDeliveryPinAccount(null);
    sessionVault.remove().catch(ignore);
    this.onSessionChange();
    setAuthToken(null);
    void endAlerts();
    this.show({ ...SIGNED_OUT, sessionNotice });
  }

  private async store(session: ConsumerSession): Promise<void> {
    const isCurrent = this.sameChapter();
    const persistenceFailed = await withStartupDeadline(sessionVault.set(JSON.stringify(session))).then(
      () => false,
      () => true,
    );
    if (isCurrent()) this.show({ persistenceFailed });
  }

  private async restore(): Promise<void> {
    const isCurrent = this.sameChapter();
    try {
      const text = await withStartupDeadline(sessionVault.get());
      if (!isCurrent()) return;
      const stored = parsed(text);
      if (isRestorableSession(stored)) {
        this.apply(stored);
        return;
      }
      if (await this.signInForDevelopment(isCurrent)) return;
      if (text !== null) await withStartupDeadline(sessionVault.remove());
      if (isCurrent()) this.show({ loading: false, sessionNotice: text === null ? null : SIGN_IN_AGAIN });
    } catch {
      if (isCurrent()) this.show({ loading: false, restoreFailed: true });
    }
  }

  /** Returns whether the restore ends here. */
  private async signInForDevelopment(isCurrent: () => boolean): Promise<boolean> {
    const call = devLogin();
    if (!call) return false;
    try {
      const session = consumerSessionFromResponse(await withStartupDeadline(call));
      if (isCurrent()) this.login(session);
      return true;
    } catch {
      return !isCurrent();
    }
  }
}

function parsed(text: string | null): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
