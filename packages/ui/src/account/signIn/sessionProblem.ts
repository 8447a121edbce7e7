import { CHECK_THE_DATE } from '../../network/networkErrors';
import { accountKitConfig } from '../accountKitConfig';
import { appDisplayName } from '../appDisplayName';
import type { AppKey } from '../appKey';
import type { SessionRecord } from '../sessionRecord';

/** The partners' apps also let in people who still apply there, with a session of another kind. */
const OWN_ACCOUNTS_ONLY: AppKey[] = ['CUSTOMER', 'MAREVO_AGENT'];

/**
 * Why the answer of a finished sign-in can't be used in this app, or undefined. Call it before every `login`: a host
 * simply ignores a session that it has no use for.
 */
export function sessionProblem(answer: unknown): string | undefined {
  const { app } = accountKitConfig();
  const { token, actor, expiresAt } = (answer ?? {}) as Partial<SessionRecord>;
  const isAdmitted = actor?.id && (actor.type === app || !OWN_ACCOUNTS_ONLY.includes(app));
  const end = Date.parse(String(expiresAt));
  if (token && isAdmitted && end > Date.now()) return undefined;
  // The server has only just opened this session: if it seems to be over, the phone's clock is wrong.
  if (token && isAdmitted && !Number.isNaN(end)) return CHECK_THE_DATE;
  return `This account cannot be used in ${appDisplayName(app)}. Continue with another Google account.`;
}
