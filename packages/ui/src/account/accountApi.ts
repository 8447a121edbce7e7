import { accountCall, postForRecord } from './accountCall';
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

  googlePost: postForRecord,
  googleGet: get,
  googleSignup,

  verifyGoogleLink: (body: { linkToken: string; code: string; device: DeviceDescription }) =>
    postForRecord<SessionRecord | TwoStepChallenge>('/google/link/verify', body),
  resendGoogleLink: (linkToken: string) => postForRecord<SentCode>('/google/link/resend', { linkToken }),

  verifyTwoStep: (body: { challengeToken: string; code: string; device: DeviceDescription }) =>
    postForRecord<SessionRecord>('/login/two-step', body),
  resendTwoStep: (challengeToken: string) => postForRecord<SentCode>('/login/two-step/resend', { challengeToken }),

  /** An upgrade brings the account's session for this app. */
  appSession: (device: DeviceDescription) =>
    postForRecord<{ upgraded: false } | ({ upgraded: true } & SessionRecord)>('/app-session', {
      app: accountKitConfig().app,
      device,
    }),
};
