import { isApiError } from '../isApiError';
import type { SecurityChannel } from '../securityOverview';
import { securitySettingsApi as api } from '../securitySettingsApi';
import type { SecuritySettings } from './securitySettings';

/** One change of the settings, and what it makes of them. */
export interface SecurityChange<Answer = unknown> {
  call: () => Promise<Answer>;
  /** Tells from settings read afterwards whether the server made the change, although its answer was lost. */
  isMade: (settings: SecuritySettings) => boolean;
  /** What is known at once, so that the screen is right before the settings are read again, or if that fails. */
  apply?: (settings: SecuritySettings) => SecuritySettings;
}

interface ConfirmedContact {
  channel: SecurityChannel;
  value: string;
  code: string;
}

const turnTwoStep = (enabled: boolean, call: () => Promise<unknown>): SecurityChange => ({
  call,
  isMade: ({ twoStep }) => twoStep.enabled === enabled,
  apply: (settings) => ({ ...settings, twoStep: { ...settings.twoStep, enabled } }),
});

export const turnOnTwoStep = (channel: SecurityChannel, code: string) =>
  turnTwoStep(true, () => api.enableTwoStep(channel, code));

export const turnOffTwoStep = () => turnTwoStep(false, api.disableTwoStep);

export const signOutDevice = (id: string): SecurityChange => ({
  call: () => api.revokeSession(id),
  isMade: ({ sessions }) => sessions.every((session) => session.id !== id),
  apply: (settings) => ({ ...settings, sessions: settings.sessions.filter((session) => session.id !== id) }),
});

export const signOutOtherDevices = (): SecurityChange<{ signedOut: number }> => ({
  call: api.signOutOthers,
  isMade: ({ sessions }) => sessions.every(({ current }) => current),
  apply: (settings) => ({ ...settings, sessions: settings.sessions.filter(({ current }) => current) }),
});

export const changeEmail = (value: string, code: string): SecurityChange => ({
  call: () => api.confirmContact({ channel: 'EMAIL', value, code }),
  isMade: ({ contacts: { email } }) => email.verified && isSameAddress(email.destination, value),
  apply: (settings) => ({
    ...settings,
    contacts: { ...settings.contacts, email: { destination: value, verified: true } },
  }),
});

/** An empty number removes it. */
export const changePhoneNumber = (value: string): SecurityChange => ({
  call: () => api.confirmContact({ channel: 'WHATSAPP', value, code: '' }),
  isMade: ({ contacts }) => lastDigits(contacts.whatsapp.destination) === lastDigits(value),
  apply: (settings) => ({
    ...settings,
    contacts: { ...settings.contacts, whatsapp: { destination: value, verified: false } },
  }),
});

export const addContact = (contact: ConfirmedContact): SecurityChange => ({
  call: () => api.addContact(contact),
  isMade: ({ extraContacts }) => extraContacts.some(({ destination }) => isSameAddress(destination, contact.value)),
});

export const removeContact = (id: string): SecurityChange => ({
  call: () => api.removeContact(id),
  isMade: ({ extraContacts }) => extraContacts.every((contact) => contact.id !== id),
  apply: (settings) => ({
    ...settings,
    extraContacts: settings.extraContacts.filter((contact) => contact.id !== id),
  }),
});

/**
 * Whether the failed change may stand all the same: no clear answer came, or the server met a state that the screen
 * does not know yet, such as a device that is signed out already.
 */
export function mayBeMade(error: unknown): boolean {
  return !isApiError(error) || error.status >= 500 || [404, 408, 409, 429].includes(error.status);
}

const isSameAddress = (a: string | null | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

/** The server may write a number in another form, with the country's code. */
const lastDigits = (phoneNumber: string | null | undefined) => (phoneNumber ?? '').replace(/\D/g, '').slice(-9);
