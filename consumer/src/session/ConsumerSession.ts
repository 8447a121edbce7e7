import { serverNow } from '@marevo/ui';

/** The sign-in of a customer on this device. */
export interface ConsumerSession {
  token: string;
  customerId: string;
  /** ISO 8601. */
  expiresAt: string;
  /** Not registered yet. */
  provisional?: boolean;
}

export const CANNOT_SIGN_IN = 'Could not sign in. Continue with Google to try again.';

const isFilled = (value: unknown) => typeof value === 'string' && value.trim() !== '';

/** Whether the value is a session that a customer can go on with. Takes any value. */
export function isRestorableSession(value: unknown, now = serverNow()): value is ConsumerSession {
  const { token, customerId, expiresAt, provisional } = (value ?? {}) as Partial<ConsumerSession>;
  const expiry = typeof expiresAt === 'string' ? Date.parse(expiresAt) : Number.NaN;
  return isFilled(token) && isFilled(customerId) && expiry > now && !provisional;
}

/** The session in the answer to a sign-in. It fails for anybody but a customer. */
export function consumerSessionFromResponse(answer: unknown, now = serverNow()): ConsumerSession {
  const { token, actor, expiresAt } = (answer ?? {}) as {
    token?: string;
    actor?: { type?: string; id?: string } | null;
    expiresAt?: string;
  };
  const session = { token, customerId: actor?.id, expiresAt };
  if (actor?.type !== 'CUSTOMER' || !isRestorableSession(session, now)) throw new Error(CANNOT_SIGN_IN);
  return session;
}
