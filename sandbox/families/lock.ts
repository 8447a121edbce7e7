import type { LockMethod } from '../records/account';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { checkCode, sendCode } from '../services/oneTimeCode';

const WITHOUT_SECRET: LockMethod[] = ['NONE', 'DEVICE_FINGERPRINT', 'DEVICE_FACE', 'DEVICE_UNLOCK'];

function isPattern(secret: string): boolean {
  const dots = secret.split('-');
  return dots.length >= 4 && new Set(dots).size === dots.length && dots.every((dot) => /^[1-9]$/.test(dot));
}

const SECRETS: Record<string, { method: LockMethod; fits: (secret: string) => boolean; problem: string }> = {
  PIN: { method: 'APP_PIN', fits: (secret) => /^\d{4,6}$/.test(secret), problem: 'Choose a PIN of 4 to 6 digits.' },
  PATTERN: { method: 'APP_PATTERN', fits: isPattern, problem: 'Connect at least 4 dots.' },
};

/** The account's app lock, and the check that it is really the person. */
export const family: Family = {
  base: '/auth',
  signedIn: {
    'GET /security': (_, { account }) => ({ method: account.lock.method }),
    'PUT /security/method': ({ body }, { account }) => {
      const method = WITHOUT_SECRET.find((one) => one === body.method);
      if (!method) throw new Refusal(400, 'Choose how the app is locked.', { field: 'method' });
      account.lock = { method, secret: '' };
    },
    'PUT /security/secret': ({ body }, { account }) => {
      const kind = SECRETS[text(body.kind)];
      if (!kind) throw new Refusal(400, 'Choose a PIN or a pattern.', { field: 'kind' });
      const secret = text(body.secret);
      if (!kind.fits(secret)) throw new Refusal(400, kind.problem, { field: 'secret' });
      account.lock = { method: kind.method, secret };
    },

    'POST /step-up/request-code': ({ world }, { account }) => {
      const to = account.phoneNumber;
      if (!to) throw new Refusal(400, 'Add a phone number to your account first.');
      sendCode(world, `step-up of ${account.id}`, { channel: 'SMS', to });
      return { phone_hint: `${to.slice(0, 4)} ••• ••• ${to.slice(-3)}` };
    },
    'POST /step-up': ({ world, body }, { account }) => {
      const { secret } = account.lock;
      if (body.secret === undefined) checkCode(world, `step-up of ${account.id}`, body.code);
      else if (!secret || body.secret !== secret) throw new Refusal(400, 'That is not right. Try again.');
    },
  },
};
