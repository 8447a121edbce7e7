import { orEmpty, path } from '@marevo/ui/client';
import type { AccountStatusRecord } from '../../records/account/accountStatus';
import type { InviteEarnOverview, ReferralInvitation } from '../../records/account/referrals';
import { apiFetch, apiFetchLive } from '../apiFetch';
import { get, post } from '../call';

/** The account's verifications and restrictions. */
export const getAccountStatus = () => get<AccountStatusRecord | null>('/consumer/account/status');

export const submitVerification = async (verificationId: string) =>
  post(path`/consumer/account/verifications/${verificationId}/submit`);

export const requestRestrictionReview = async (restrictionId: string, message: string) =>
  post(path`/consumer/account/restrictions/${restrictionId}/review`, { message });

// A refusal ends no sign-in here: the caller first removes what the phone keeps of the customer, which works only while
// they are signed in.

export const deleteMyAccount = () => apiFetch('/consumer/account', { method: 'DELETE', keepsSession: true });

export const findMyAccount = () => apiFetchLive('/consumer/account/status', { keepsSession: true, mayBeEmpty: true });

/** @public */
export const getInvite = () => get('/consumer/invite');

/** The people whom the customer invited. */
export const listInvitations = () => orEmpty<ReferralInvitation>(get('/consumer/invitations'));

/** @public */
export const recordInvitation = (invitation: object) => post('/consumer/invitations', invitation);

/** What the customer's invitations have brought. */
export const getInviteEarn = () => get<InviteEarnOverview>('/invite-earn/consumer');
