import { orEmpty } from '../client/orEmpty';
import { path } from '../client/path';
import { accountCall, askForRecord } from './accountCall';
import type { SecurityChannel, SecurityEvent, SecurityOverview } from './securityOverview';

interface SentCode {
  resendAfterSeconds: number;
}

interface Contact {
  channel: SecurityChannel;
  value: string;
}

const get = <Answer>(rest = '') => accountCall<Answer>('GET', `/security${rest}`);
const post = <Answer = unknown>(rest: string, body: unknown) => accountCall<Answer>('POST', `/security${rest}`, body);
const sendCode = (rest: string, body: object) => askForRecord<SentCode>(`/security${rest}`, body);
const remove = async (list: string, id: string) => accountCall<unknown>('DELETE', path`/security/${list}/${id}`);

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
