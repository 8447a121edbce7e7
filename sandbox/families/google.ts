import { createHash } from 'node:crypto';
import { accountsIn } from '../records/account';
import type { AppKey } from '../records/appKey';
import type { GooglePerson } from '../records/googlePerson';
import type { Call, Family } from '../server/Family';
import { flow } from '../services/flow';
import { beginGoogle, finishGoogle } from '../services/googleRoundTrip';
import { checkCode, sendCode } from '../services/oneTimeCode';
import { accountOf, noteEvent, openSession, signIn } from '../services/signIn';
import { newAccount } from '../services/signUp';

const signUps = flow<{ app: AppKey; person: GooglePerson }>();
const links = flow<{ app: AppKey; accountId: string; email: string }>();

function finish(call: Call) {
  const { world, body } = call;
  const { app, person } = finishGoogle(call);
  if (!person) return { status: 'CANCELLED' };
  const { email, name } = person;

  const linked = accountsIn(world).find(({ google }) => google === email);
  if (linked) return { status: 'SIGNED_IN', result: signIn(world, linked, { app, device: body.device }) };

  const known = accountsIn(world).find(
    (one) => one.email === email || one.extraContacts.some(({ destination }) => destination === email),
  );
  if (known) {
    const linkToken = links.begin(world, { app, accountId: known.id, email });
    const { resendAfterSeconds } = sendCode(world, linkToken, { channel: 'EMAIL', to: email });
    return { status: 'LINK_REQUIRED', linkToken, destination: email, resendAfterSeconds };
  }
  return {
    status: 'SIGNUP_REQUIRED',
    googleSignupToken: signUps.begin(world, { app, person }),
    email,
    fullName: name,
    registrationIdentity: createHash('sha256').update(email).digest('hex'),
  };
}

export const family: Family = {
  base: '/auth/marevo/google',
  open: {
    'POST /start': (call) => beginGoogle(call),
    'POST /finish': finish,

    'POST /signup': ({ world, body }) => {
      const { app, person } = signUps.read(world, body.googleSignupToken);
      const created = newAccount(world, { body, app, email: person.email });
      signUps.finish(world, body.googleSignupToken);
      return openSession(world, created, { app, device: body.device });
    },

    'POST /link/verify': ({ world, body }) => {
      const { app, accountId, email } = links.read(world, body.linkToken);
      checkCode(world, String(body.linkToken), body.code);
      links.finish(world, body.linkToken);
      const account = accountOf(world, accountId);
      account.google = email;
      noteEvent(world, account, 'GOOGLE_LINKED', { deviceLabel: null, platform: null });
      return signIn(world, account, { app, device: body.device });
    },
    'POST /link/resend': ({ world, body }) => {
      const { email } = links.read(world, body.linkToken);
      return sendCode(world, String(body.linkToken), { channel: 'EMAIL', to: email });
    },
  },
};
