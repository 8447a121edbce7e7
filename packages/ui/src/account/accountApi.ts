import { accountCall } from './accountCall';
import { accountKitConfig, type DeviceDescription } from './accountKitConfig';
import type { SessionRecord } from './sessionRecord';
import { googleSignup } from './signUp/googleSignup';
import type { LocationLists } from './signUp/locationLists';
import type { TwoStepChallenge } from './twoStepChallenge';

interface SentCode {
  resendAfterSeconds: number;
}

const get = <Answer>(path: string) => accountCall<Answer>('GET', path);
const post = <Answer>(path: string, body: unknown) => accountCall<Answer>('POST', path, body);

export const accountApi = {
  countries: () => get<unknown>('/countries'),
  administrativeUnits: () => get<LocationLists>('/administrative-units'),

  googlePost: post,
  googleGet: get,
  googleSignup,

  verifyGoogleLink: (body: { linkToken: string; code: string; device: DeviceDescription }) =>
    post<SessionRecord | TwoStepChallenge>('/google/link/verify', body),
  resendGoogleLink: (linkToken: string) => post<SentCode>('/google/link/resend', { linkToken }),

  verifyTwoStep: (body: { challengeToken: string; code: string; device: DeviceDescription }) =>
    post<SessionRecord>('/login/two-step', body),
  resendTwoStep: (challengeToken: string) => post<SentCode>('/login/two-step/resend', { challengeToken }),

  /** An upgrade brings the account's session for this app. */
  appSession: (device: DeviceDescription) =>
    post<{ upgraded: false } | ({ upgraded: true } & SessionRecord)>('/app-session', {
      app: accountKitConfig().app,
      device,
    }),
};
