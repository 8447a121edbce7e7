import { orEmpty } from '../client/orEmpty';
import { accountCall, askForRecord } from './accountCall';
import type { SecurityChannel, SecurityEvent, SecurityOverview } from './securityOverview';

interface SentCode {
  resendAfterSeconds: number;
}

interface Contact {
  channel: SecurityChannel;
  value: string;
}

const get = <Answer>(path = '') => accountCall<Answer>('GET', `/security${path}`);
const post = <Answer = unknown>(path: string, body: unknown) => accountCall<Answer>('POST', `/security${path}`, body);
const sendCode = (path: string, body: object) => askForRecord<SentCode>(`/security${path}`, body);
const remove = (list: string, id: string) =>
  accountCall<unknown>('DELETE', `/security/${list}/${encodeURIComponent(id)}`);

export const securitySettingsApi = {
  overview: () => get<SecurityOverview>(),
  activity: () => orEmpty<SecurityEvent>(get('/activity')),

  sendTwoStepCode: (channel: SecurityChannel) => sendCode('/two-step/send-code', { channel }),
  enableTwoStep: (channel: SecurityChannel, code: string) => post('/two-step/enable', { channel, code }),
  disableTwoStep: () => post('/two-step/disable', {}),

  revokeSession: (id: string) => remove('sessions', id),
  signOutOthers: () => post<{ signedOut: number }>('/sessions/sign-out-others', {}),

  /** For a change of the account's own address or number. */
  sendContactCode: ({ channel, value }: Contact) => sendCode('/contact/send-code', { channel, value }),
  confirmContact: ({ channel, value, code }: Contact & { code: string }) =>
    post('/contact/confirm', { channel, value, code }),

  /** For a further address. */
  sendAddContactCode: ({ channel, value }: Contact) => sendCode('/contacts/send-code', { channel, value }),
  addContact: ({ channel, value, code }: Contact & { code: string }) => post('/contacts', { channel, value, code }),
  removeContact: (id: string) => remove('contacts', id),
};
