/*
 * Opens business accounts, lists and reads them, and answers invitations to join one. The two
 * lists go through orEmpty, and creating and responding go through withRecord. Help for a business
 * is requested with `ask`, since it changes nothing.
 */
import { orEmpty, path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type {
  BusinessAccount,
  BusinessInvitation,
  BusinessRegistrationOptions,
  BusinessRow,
  NewBusiness,
} from '../../records/business/BusinessAccount';
import type { BusinessHelpAnswer, BusinessHelpTopic } from '../../records/business/help';
import { ask, getLive, post } from '../call';

export const listBusinesses = () => orEmpty<BusinessRow>(getLive('/consumer/businesses'));

/**
 * The type admits null, so callers must be ready for an id that yields no account.
 */
export const getBusiness = async (businessId: string) =>
  getLive<BusinessAccount | null>(path`/consumer/businesses/${businessId}`);

export const businessOptions = () => getLive<BusinessRegistrationOptions>('/consumer/businesses/registration-options');

/** Tries with the same `registrationKey` open only one account. */
export const createBusiness = (business: NewBusiness & { registrationKey: string }) =>
  withRecord(post<BusinessAccount>('/consumer/businesses', business));

export const getInvitations = () => orEmpty<BusinessInvitation>(getLive('/consumer/business-invitations'));

/**
 * `version` is that of the invitation being answered.
 */
interface InvitationResponse {
  action: 'ACCEPT' | 'DECLINE';
  version: number;
}

/**
 * The business is taken from the invitation itself, so the two ids in the path belong together.
 * The answer repeats `businessId` next to `accepted`, which lets a caller go straight on to that
 * business.
 */
export const respondInvitation = async (
  { businessId, id }: Pick<BusinessInvitation, 'businessId' | 'id'>,
  response: InvitationResponse,
) =>
  withRecord(
    post<{ accepted: boolean; businessId: string }>(
      path`/consumer/businesses/${businessId}/invitations/${id}/respond`,
      response,
    ),
  );

/** Returns what the business has to do, and changes nothing. With `prioritize`, a model puts the tasks in order. */
export const readBusinessHelp = async (
  businessId: string,
  { topic, prioritize = false }: { topic: BusinessHelpTopic; prioritize?: boolean },
) => ask<BusinessHelpAnswer>(path`/consumer/businesses/${businessId}/assistant`, { topic, prioritize });
