/*
 * Maps route names of the profile area to functions that import a screen's module when they are
 * called, so this table can be loaded without the code of the screens.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

/**
 * `satisfies` checks the entries but keeps the object's own narrow type. Because of `Partial`, a
 * route that is left out here gives no type error.
 */
export const profileScreens = {
  Profile: { load: async () => (await import('./details/Profile')).Profile },
  MyListings: { load: async () => (await import('./MyListings')).MyListings },
  InviteFriends: { load: async () => (await import('./money/InviteFriends')).InviteFriends },
  AccountStatus: { load: async () => (await import('./status/AccountStatus')).AccountStatus },
  PaymentAccounts: { load: async () => (await import('./money/PaymentAccounts')).PaymentAccounts },
  PasswordSecurity: { load: async () => (await import('./PasswordSecurity')).PasswordSecurity },
  PrivacySecurity: { load: async () => (await import('./policies/privacy/PrivacySecurity0155')).PrivacySecurity0155 },
  TermsPolicies: { load: async () => (await import('./policies/terms/TermsPolicies')).TermsPolicies },
  Help: { load: async () => (await import('./help/Help')).Help },
  SupportCase: {
    // This screen can't do without its case: `ids` and `accepts` name the same parameter, so a new
    // name has to go into both.
    load: async () => (await import('./help/SupportCase')).SupportCase,
    ids: ['caseId'],
    accepts: needsId('caseId'),
  },
  More: { load: async () => (await import('./more/More')).More },
} satisfies Partial<ConsumerScreens>;
