import type { ContactState, SecurityOverview } from '../securityOverview';

type Filled = Required<Omit<SecurityOverview, 'twoStep' | 'contacts'>>;

/** The server's overview with everything that it left out filled in. */
export interface SecuritySettings extends Filled {
  twoStep: Required<SecurityOverview['twoStep']>;
  contacts: { email: ContactState; whatsapp: ContactState };
}

/** The server answered, but without the settings. Its message is for the user. */
export class MissingSettingsError extends Error {
  override name = 'MissingSettingsError';

  constructor() {
    super('Your sign-in and security settings could not be loaded. Please try again.');
  }
}

const NO_CONTACT: ContactState = { destination: null, verified: false };

export function readSecuritySettings(answer: Partial<SecurityOverview> | null | undefined): SecuritySettings {
  const { signIn, twoStep, sessions, contacts, extraContacts, recentActivity } = answer ?? {};
  if (!signIn || !twoStep || !sessions || !contacts) throw new MissingSettingsError();
  return {
    signIn,
    twoStep: { destination: null, ...twoStep, availableChannels: twoStep.availableChannels ?? [] },
    sessions,
    contacts: { email: contacts.email ?? NO_CONTACT, whatsapp: contacts.whatsapp ?? NO_CONTACT },
    extraContacts: extraContacts ?? [],
    recentActivity: recentActivity ?? [],
  };
}
