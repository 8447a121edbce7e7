import type { IconName } from '@marevo/ui';
import type { ScreenTarget } from '../../navigation/openScreen';

export type MoreGroup = 'account' | 'activity' | 'security' | 'extras' | 'help';

export const MORE_GROUPS: { key: MoreGroup; title: string }[] = [
  { key: 'account', title: 'Your account' },
  { key: 'activity', title: 'Selling & saved' },
  { key: 'security', title: 'Security & rules' },
  { key: 'extras', title: 'Rewards & requests' },
  { key: 'help', title: 'Help' },
];

type MoreEntry = ScreenTarget & {
  label: string;
  icon: IconName;
  hint?: string;
  group: MoreGroup;
};

/** All that the customer's account holds. */
export const MORE_ENTRIES: readonly MoreEntry[] = [
  {
    route: 'BusinessAccounts',
    label: 'Marevo Business',
    icon: 'building',
    hint: 'Create or open your business account',
    group: 'account',
  },
  {
    route: 'Profile',
    label: 'Profile & preferences',
    icon: 'profile',
    hint: 'Your details, what Marevo AI knows, notifications',
    group: 'account',
  },
  { route: 'Saved', label: 'Saved items & missions', icon: 'saved', group: 'activity' },
  {
    route: 'MyListings',
    label: 'My Listings',
    icon: 'tag',
    hint: 'Manage your own items, vehicles and properties',
    group: 'activity',
  },
  {
    route: 'AssetWorkspace',
    params: { vertical: 'MOTORS' },
    label: 'My vehicles',
    icon: 'category-auto',
    hint: 'Your vehicle buying and selling',
    group: 'activity',
  },
  {
    route: 'AssetWorkspace',
    params: { vertical: 'PROPERTY' },
    label: 'My properties',
    icon: 'building',
    hint: 'Your property buying and selling',
    group: 'activity',
  },
  {
    route: 'ProfessionalWorkspace',
    label: 'Become a Professional',
    icon: 'badge-check',
    hint: 'Register as a Motors or Property professional, or manage your profile and enquiries',
    group: 'activity',
  },
  { route: 'SavedLocations', label: 'My places', icon: 'location', hint: 'Where we deliver', group: 'account' },
  { route: 'PaymentAccounts', label: 'Payments', icon: 'wallet', group: 'account' },
  { route: 'PasswordSecurity', label: 'Password & security', icon: 'lock', group: 'security' },
  { route: 'PrivacySecurity', label: 'Privacy & check a message', icon: 'shield', group: 'security' },
  {
    route: 'TermsPolicies',
    label: 'Terms & policies',
    icon: 'policy',
    hint: 'Marevo Terms, versions and marketplace rules',
    group: 'security',
  },
  {
    route: 'ProductRequests',
    label: 'Find it for me',
    icon: 'file-search',
    hint: 'Your requests and availability alerts',
    group: 'extras',
  },
  {
    route: 'AccountStatus',
    label: 'Account status',
    icon: 'user-check',
    hint: 'Verification and any restriction on your account',
    group: 'security',
  },
  {
    route: 'Rewards',
    label: 'Marevo Points',
    icon: 'coins',
    hint: 'Your points, how to earn and use them',
    group: 'extras',
  },
  { route: 'InviteFriends', label: 'Referral history', icon: 'user-plus', group: 'extras' },
  { route: 'Help', label: 'Help & support cases', icon: 'support', group: 'help' },
];
