import { accountCall, askForRecord } from './accountCall';
import { accountKitConfig, type DeviceDescription } from './accountKitConfig';
import type { SessionRecord } from './sessionRecord';
import { googleSignup } from './signUp/googleSignup';
import type { LocationLists } from './signUp/locationLists';
import type { TwoStepChallenge } from './twoStepChallenge';

interface SentCode {
  resendAfterSeconds: number;
}

const get = <Answer>(path: string) => accountCall<Answer>('GET', path);

export const accountApi = {
  countries: () => get<unknown>('/countries'),
  administrativeUnits: () => get<LocationLists>('/administrative-units'),

  googlePost: askForRecord,
  googleGet: get,
  googleSignup,

  verifyGoogleLink: (body: { linkToken: string; code: string; device: DeviceDescription }) =>
    askForRecord<SessionRecord | TwoStepChallenge>('/google/link/verify', body),
  resendGoogleLink: (linkToken: string) => askForRecord<SentCode>('/google/link/resend', { linkToken }),

  verifyTwoStep: (body: { challengeToken: string; code: string; device: DeviceDescription }) =>
    askForRecord<SessionRecord>('/login/two-step', body),
  resendTwoStep: (challengeToken: string) => askForRecord<SentCode>('/login/two-step/resend', { challengeToken }),

  /** After an upgrade, the answer holds the account's session for this app. */
  appSession: (device: DeviceDescription) =>
    askForRecord<{ upgraded: false } | ({ upgraded: true } & SessionRecord)>('/app-session', {
      app: accountKitConfig().app,
      device,
    }),
};
