import { sessionsIn } from '../records/session';
import type { Family } from '../server/Family';
import { sessionRecord } from '../services/signIn';

export const family: Family = {
  base: '/auth',
  signedIn: {
    'POST /logout': ({ world }, { session }) => {
      const sessions = sessionsIn(world);
      sessions.splice(sessions.indexOf(session), 1);
    },
    // Lets a person into an app that has admitted them since they signed in.
    'POST /marevo/app-session': ({ body }, { account, session }) => {
      const actor = account.actors.find(({ type }) => type === body.app);
      if (!actor) return { upgraded: false };
      session.actor = actor;
      return { upgraded: true, ...sessionRecord(session) };
    },
  },
};
