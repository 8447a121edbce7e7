import { hostCall } from '../../account/accountCall';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { ContactChannel } from '../../account/onboarding/onboardingApi';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { orEmpty } from '../../client/orEmpty';
import { path } from '../../client/path';
import type { FinancialAccount } from '../../money/accounts/FinancialAccount';
import type { FinancialAccountsApi } from '../../money/accounts/FinancialAccountsApi';
import { harmless } from '../../writes/answers/doubt';
import { withRecord } from '../../writes/records/withRecord';
import type { FacilityProfileRecord, MerchantProfileRecord, RiderProfileRecord } from './partnerProfiles';

export const MERCHANT_PROFILE = '/merchants/business-profile';
export const RIDER_PROFILE = '/delivery-partners/rider-profile';

const optionsOf = (partners: string) => () =>
  withRecord(hostCall<ApplicationFormOptions>('GET', `/${partners}/profile-options`));

const profileAt = <Profile>(path: string) => ({
  read: () => withRecord(hostCall<Profile>('GET', path)).then((profile) => [profile]),
  save: (change: FormValues) => withRecord(hostCall<Profile>('PATCH', path, change)),
});

export const merchantProfile = {
  options: optionsOf('merchants'),
  ...profileAt<MerchantProfileRecord>(MERCHANT_PROFILE),
};

export const riderProfile = {
  options: optionsOf('delivery-partners'),
  ...profileAt<RiderProfileRecord>(RIDER_PROFILE),
};

export const facilityProfiles = {
  options: optionsOf('pudo-partners'),
  read: () => orEmpty<FacilityProfileRecord>(hostCall('GET', '/pudo-partners/facility-profiles')),
  save: (node: string, change: FormValues) => hostCall<unknown>('PATCH', `${node}/profile`, change),
};

/** Where the calls for one pickup point or station go. */
export const nodePath = ({ facilityType, id }: Pick<FacilityProfileRecord, 'facilityType' | 'id'>) =>
  path`/pudo-partners/nodes/${facilityType === 'PUDO' ? 'pudos' : 'stations'}/${id}`;

/** Contacts are proved and stored below the path of their profile. */
export const profileContacts = (path: string) => ({
  sendCode: (channel: ContactChannel, value: string) =>
    harmless(withRecord(hostCall<{ resendAfterSeconds: number }>('POST', `${path}/send-code`, { channel, value }))),
  verify: (channel: ContactChannel, value: string, code: string) =>
    hostCall<unknown>('POST', `${path}/verify`, { channel, value, code }),
});

/** The payout accounts of a pickup point or station. */
export function payoutAccountsOf(node: string): FinancialAccountsApi {
  const accounts = `${node}/payout-accounts`;
  const account = (id: string) => accounts + path`/${id}`;
  return {
    owner: accounts,
    list: () => orEmpty<FinancialAccount>(hostCall('GET', accounts)),
    add: (body) => hostCall('POST', accounts, body),
    requestChangeCode: () => harmless(withRecord(hostCall<{ sentTo: string }>('POST', `${accounts}/change-code`, {}))),
    remove: async (id) => hostCall('DELETE', account(id)),
    setDefault: async (id, code) => hostCall('POST', `${account(id)}/default`, { code }),
  };
}
