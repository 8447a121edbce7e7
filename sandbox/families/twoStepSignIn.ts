import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { checkCode, sendCode } from '../services/oneTimeCode';
import { accountOf, noteEvent, openSession, twoStepSignIns } from '../services/signIn';

export const family: Family = {
  base: '/auth/marevo/login/two-step',
  open: {
    'POST /': ({ world, body }) => {
      const { accountId, app } = twoStepSignIns.read(world, body.challengeToken);
      const account = accountOf(world, accountId);
      try {
        checkCode(world, String(body.challengeToken), body.code);
      } catch (error) {
        if (error instanceof Refusal && error.status === 400) {
          noteEvent(world, account, 'SIGN_IN_FAILED', { deviceLabel: null, platform: null });
        }
        throw error;
      }
      twoStepSignIns.finish(world, body.challengeToken);
      return openSession(world, account, { app, device: body.device });
    },
    'POST /resend': ({ world, body }) => {
      const { accountId } = twoStepSignIns.read(world, body.challengeToken);
      const { email } = accountOf(world, accountId);
      return sendCode(world, String(body.challengeToken), { channel: 'EMAIL', to: email });
    },
  },
};
