import { isApiError } from '../isApiError';
import type { SecurityChannel } from '../securityOverview';
import { securitySettingsApi as api } from '../securitySettingsApi';
import type { SecuritySettings } from './securitySettings';

/** One change of the settings, and what it makes of them. */
export interface SecurityChange<Answer = unknown> {
  /** Later tries of the same change have the same name. */
  name: string;
  /** What the change asks for, without the code that only proves it. */
  sends: unknown;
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

const turnTwoStep = (sends: SecurityChannel | 'OFF', call: () => Promise<unknown>): SecurityChange => ({
  name: 'two-step',
  sends,
  call,
  isMade: ({ twoStep }) => twoStep.enabled === (sends !== 'OFF'),
  apply: (settings) => ({ ...settings, twoStep: { ...settings.twoStep, enabled: sends !== 'OFF' } }),
});

export const turnOnTwoStep = (channel: SecurityChannel, code: string) =>
  turnTwoStep(channel, () => api.enableTwoStep(channel, code));

export const turnOffTwoStep = () => turnTwoStep('OFF', api.disableTwoStep);

export const signOutDevice = (id: string): SecurityChange => ({
  name: `sign out ${id}`,
  sends: 'SIGN_OUT',
  call: () => removed(api.revokeSession(id)),
  isMade: ({ sessions }) => sessions.every((session) => session.id !== id),
  apply: (settings) => ({ ...settings, sessions: settings.sessions.filter((session) => session.id !== id) }),
});

export const signOutOtherDevices = (): SecurityChange<{ signedOut: number }> => ({
  name: 'sign out others',
  sends: 'SIGN_OUT',
  call: api.signOutOthers,
  isMade: ({ sessions }) => sessions.every(({ current }) => current),
  apply: (settings) => ({ ...settings, sessions: settings.sessions.filter(({ current }) => current) }),
});

export const changeEmail = (value: string, code: string): SecurityChange => ({
  name: 'email',
  sends: value,
  call: () => api.confirmContact({ channel: 'EMAIL', value, code }),
  isMade: ({ contacts: { email } }) => email.verified && isSameAddress(email.destination, value),
  apply: (settings) => ({
    ...settings,
    contacts: { ...settings.contacts, email: { destination: value, verified: true } },
  }),
});

/** An empty number removes the stored one. */
export const changePhoneNumber = (value: string): SecurityChange => ({
  name: 'phone number',
  sends: value,
  call: () => api.confirmContact({ channel: 'WHATSAPP', value, code: '' }),
  isMade: ({ contacts }) => lastDigits(contacts.whatsapp.destination) === lastDigits(value),
  apply: (settings) => ({
    ...settings,
    contacts: { ...settings.contacts, whatsapp: { destination: value, verified: false } },
  }),
});

export const addContact = (contact: ConfirmedContact): SecurityChange => ({
  name: 'add contact',
  sends: contact.value,
  call: () => api.addContact(contact),
  isMade: ({ extraContacts }) => extraContacts.some(({ destination }) => isSameAddress(destination, contact.value)),
});

export const removeContact = (id: string): SecurityChange => ({
  name: `remove ${id}`,
  sends: 'REMOVE',
  call: () => removed(api.removeContact(id)),
  isMade: ({ extraContacts }) => extraContacts.every((contact) => contact.id !== id),
  apply: (settings) => ({
    ...settings,
    extraContacts: settings.extraContacts.filter((contact) => contact.id !== id),
  }),
});

/** What is gone already, such as a device that was signed out elsewhere, needs no removal. */
const removed = (call: Promise<unknown>) =>
  call.catch((error) => {
    if (!isApiError(error) || error.status !== 404) throw error;
  });

const isSameAddress = (a: string | null | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

/** The server may write a number in another form, with the country's code. */
const lastDigits = (phoneNumber: string | null | undefined) => (phoneNumber ?? '').replace(/\D/g, '').slice(-9);
