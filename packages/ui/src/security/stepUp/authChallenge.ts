import { ApiError } from '../../network/ApiError';
import { needsArea } from '../../network/needsArea';

/** What the server wants of the user before it does what was asked. */
export type AuthChallenge =
  | { kind: 'AREA'; message: string }
  /** `action` says what the user is about to do, such as "change your PIN". */
  | { kind: 'STEP_UP'; action: string; methods: string[] }
  | { kind: 'REGISTER'; reason: string; message: string };

/**
 * Returns true when the user has done what the server wants, and the refused call should be sent again. It must settle
 * every challenge, also one that it does not serve: the call waits for it.
 */
export type AuthChallengeHandler = (challenge: AuthChallenge) => Promise<boolean>;

let handler: AuthChallengeHandler | null = null;

/**
 * There is one handler for the whole process, and the last caller wins: an assisted session sets its own, so a caller
 * that had set one before sets it again afterwards.
 */
export function setAuthChallengeHandler(next: AuthChallengeHandler | null): void {
  handler = next;
}

/** Asks the user through the installed handler; false at once if there is none. */
export async function resolveAuthChallenge(challenge: AuthChallenge): Promise<boolean> {
  return handler ? handler(challenge) : false;
}

/** Reads the challenge in a refused answer; null when it holds none. */
export function challengeFromError(status: number, body: unknown): AuthChallenge | null {
  if (typeof body !== 'object' || body === null) return null;
  const { name, error, action, methods, reason } = body as Record<string, unknown>;
  if (needsArea({ status, body })) return { kind: 'AREA', message: text(error) };
  if (status !== 403) return null;
  if (name === 'StepUpRequiredError') {
    return { kind: 'STEP_UP', action: text(action), methods: Array.isArray(methods) ? methods : ['CODE'] };
  }
  if (name === 'IdentityRequiredError') {
    return { kind: 'REGISTER', reason: text(reason, 'REGISTER'), message: text(error) };
  }
  return null;
}

const ONLY_THE_CUSTOMER = 'The customer must confirm who they are, on their own phone.';

/**
 * Explains a refusal to an agent, who may choose the customer's area, but never confirm who the customer is. The server
 * may have given no reason.
 */
export function refusalToAgent(error: ApiError): ApiError {
  const { status, body } = error;
  const challenge = challengeFromError(status, body);
  const isExplained = body !== null && 'error' in body && Boolean(body.error);
  return !challenge || challenge.kind === 'AREA' || isExplained ? error : new ApiError(status, ONLY_THE_CUSTOMER, body);
}

const text = (value: unknown, missing = ''): string => String(value ?? missing);
