import { accountsIn } from '../records/account';
import { type Session, sessionsIn } from '../records/session';
import type { Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { beginGoogle, finishGoogle } from '../services/googleRoundTrip';
import { checkCode, sendCode } from '../services/oneTimeCode';
import { noteEvent, signOutOthers } from '../services/signIn';

const RECENT = 5;

function devices(world: World, { account, session: current }: SignedIn) {
  const latestFirst = (a: Session, b: Session) => b.lastActiveAt.localeCompare(a.lastActiveAt);
  return sessionsIn(world)
    .filter(({ accountId }) => accountId === account.id)
    .sort(latestFirst)
    .map(({ id, deviceLabel, platform, actor, lastActiveAt }) => ({
      id,
      current: id === current.id,
      deviceLabel,
      platform,
      app: actor.type,
      lastActiveAt,
    }));
}

function onlyEmail(channel: unknown): void {
  if (channel !== 'EMAIL') throw new Refusal(400, 'Codes go to your email address only.', { field: 'channel' });
}

export const family: Family = {
  base: '/auth/marevo/security',
  signedIn: {
    'GET /': ({ world }, who) => {
      const { google, twoStep, email, phoneNumber, extraContacts, events } = who.account;
      return {
        signIn: { linked: google !== null, destination: google },
        twoStep: { enabled: twoStep, destination: twoStep ? email : null, availableChannels: ['EMAIL'] },
        sessions: devices(world, who),
        contacts: {
          email: { destination: email, verified: true },
          whatsapp: { destination: phoneNumber, verified: false },
        },
        extraContacts,
        recentActivity: events.slice(0, RECENT),
      };
    },
    'GET /activity': (_, { account }) => account.events,

    'POST /two-step/send-code': ({ world, body }, { account }) => {
      onlyEmail(body.channel);
      return sendCode(world, `two-step of ${account.id}`, { channel: 'EMAIL', to: account.email });
    },
    'POST /two-step/enable': ({ world, body }, { account, session }) => {
      onlyEmail(body.channel);
      checkCode(world, `two-step of ${account.id}`, body.code);
      account.twoStep = true;
      noteEvent(world, account, 'TWO_STEP_ENABLED', session);
    },
    'POST /two-step/disable': ({ world }, { account, session }) => {
      account.twoStep = false;
      noteEvent(world, account, 'TWO_STEP_DISABLED', session);
    },

    'DELETE /sessions/:id': ({ world, params }, { account, session }) => {
      const sessions = sessionsIn(world);
      const index = sessions.findIndex(({ id, accountId }) => id === params.id && accountId === account.id);
      if (index < 0) throw new Refusal(404, 'That device is signed out already.');
      sessions.splice(index, 1);
      noteEvent(world, account, 'SESSION_REVOKED', session);
    },
    'POST /sessions/sign-out-others': ({ world }, { account, session }) => {
      const signedOut = signOutOthers(world, session);
      noteEvent(world, account, 'OTHER_SESSIONS_REVOKED', session);
      return { signedOut };
    },

    'GET /google': (_, { account: { google } }) => ({ available: true, linked: google !== null, destination: google }),
    'POST /google/link': (call, { account }) => {
      if (account.google) throw new Refusal(409, 'A Google account is linked already.');
      return beginGoogle(call, account.id);
    },
    'POST /google/finish': (call, { account, session }) => {
      const { person } = finishGoogle(call, account.id);
      if (!person) return { status: 'CANCELLED' };
      if (accountsIn(call.world).some(({ google }) => google === person.email)) {
        throw new Refusal(409, 'This Google account opens another Marevo account. Choose a different one.');
      }
      account.google = person.email;
      noteEvent(call.world, account, 'GOOGLE_LINKED', session);
      return { status: 'LINKED', destination: person.email };
    },
  },
};
