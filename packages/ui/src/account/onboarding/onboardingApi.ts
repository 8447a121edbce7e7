import { orEmpty } from '../../client/orEmpty';
import { path, query } from '../../client/path';
import { RequestTimeoutError } from '../../network/networkErrors';
import { harmless } from '../../writes/answers/doubt';
import { withRecord } from '../../writes/records/withRecord';
import { accountCall, askForRecord, hostCall } from '../accountCall';
import { accountKitConfig } from '../accountKitConfig';
import { pendingWorkerInvite } from '../referral/workerInvite';
import type { ApplicationFormOptions } from './applicationFormOptions';
import type { CompanyInvitation } from './companyInvitation';
import type { FormValues, PartnerApplication } from './partnerApplication';
import type { NewPayoutAccount } from './payoutAccount';
import { readApplication } from './readApplication';

export type InvitedChannel = 'MERCHANT' | 'DELIVERY_PARTNER' | 'PUDO_PARTNER';

export type ContactChannel = 'EMAIL' | 'WHATSAPP';

/**
 * The place that a contact or payout account belongs to, in an application with several businesses or pickup points.
 */
export interface PlaceOwner {
  merchantKey?: string;
  facilityKey?: string;
}

export interface Contact extends PlaceOwner {
  channel: ContactChannel;
  value: string;
}

const pathOf = (applicationId: string) => path`/applications/${applicationId}`;

/** For a call that returns the application as it is now. */
const readOne = (call: Promise<PartnerApplication>) => withRecord(call).then(readApplication);

/** The steps that return the application. */
type Step = 'documents' | 'submit' | 'agreements/accept' | 'contacts/verify' | 'payout-accounts';

const change = async (applicationId: string, step: Step, body: unknown) =>
  readOne(accountCall<PartnerApplication>('POST', `${pathOf(applicationId)}/${step}`, body));

/** For a step whose answer isn't read. */
const tell = async (applicationId: string, step: string, body: unknown) =>
  accountCall<unknown>('POST', `${pathOf(applicationId)}/${step}`, body);

type InvitationList = 'company-invitations' | 'pudo-company-invitations' | 'delivery-company-invitations';

const invitationsFrom = (list: InvitationList) => orEmpty<CompanyInvitation>(accountCall('GET', `/${list}`));

const answerInvitation = async (list: InvitationList, memberId: string, accept: boolean) =>
  accountCall<unknown>('POST', path`/${list}/${memberId}/${accept ? 'accept' : 'decline'}`, {});

export const onboardingApi = {
  validateInvitationCode: (code: string, channel: InvitedChannel) =>
    harmless(withRecord(hostCall<{ valid: boolean }>('POST', '/invite-earn/validate', { code, channel }))),

  /** The person's own applications for this app. */
  mine: async () => {
    const own = `/applications${query({ app: accountKitConfig().app })}`;
    const list = await accountCall<PartnerApplication[] | null | undefined>('GET', own);
    // An answer that broke off does not tell which applications there are. Null is an empty list.
    if (list === undefined) throw new RequestTimeoutError(false);
    return (list ?? []).map(readApplication);
  },
  start: (kind: string, data: FormValues) => {
    const workerInvite = pendingWorkerInvite();
    const body = { kind, data: workerInvite ? { ...data, workerInvite } : data };
    return readOne(accountCall<PartnerApplication>('POST', '/applications', body));
  },
  /** Refused when somebody has changed the application since `expectedVersion`. */
  update: async (applicationId: string, news: { data: FormValues; expectedVersion: number }) =>
    readOne(accountCall<PartnerApplication>('PATCH', pathOf(applicationId), news)),
  uploadDocument: (applicationId: string, document: { kind: string; dataBase64: string }) =>
    change(applicationId, 'documents', document),
  submit: (applicationId: string) => change(applicationId, 'submit', {}),
  acceptAgreement: (applicationId: string, agreement: { kind: string; version: string }) =>
    change(applicationId, 'agreements/accept', { ...agreement, accepted: true }),
  respondToChecklistItem: (
    applicationId: string,
    response: { itemKey: string; entryKey?: string; note?: string; evidenceDocumentId?: string },
  ) => tell(applicationId, 'checklist/respond', response),
  resubmit: (applicationId: string) => tell(applicationId, 'resubmit', {}),
  appeal: (applicationId: string, text: string) => tell(applicationId, 'appeal', { text }),

  sendContactCode: async (applicationId: string, contact: Contact) =>
    askForRecord<{ resendAfterSeconds: number }>(`${pathOf(applicationId)}/contacts/send-code`, contact),
  verifyContact: (applicationId: string, contact: Contact & { code: string }) =>
    change(applicationId, 'contacts/verify', contact),

  addPayout: (applicationId: string, account: NewPayoutAccount & PlaceOwner) =>
    change(applicationId, 'payout-accounts', account),
  removePayout: async (applicationId: string, payoutAccountId: string) =>
    readOne(
      accountCall<PartnerApplication>(
        'DELETE',
        path`/applications/${applicationId}/payout-accounts/${payoutAccountId}`,
      ),
    ),

  invitations: () => invitationsFrom('company-invitations'),
  respondInvitation: (memberId: string, accept: boolean) => answerInvitation('company-invitations', memberId, accept),
  /** In these invitations, `merchants` names pickup points. */
  pudoInvitations: () => invitationsFrom('pudo-company-invitations'),
  respondPudoInvitation: (memberId: string, accept: boolean) =>
    answerInvitation('pudo-company-invitations', memberId, accept),
  deliveryInvitations: () => invitationsFrom('delivery-company-invitations'),
  respondDeliveryInvitation: (memberId: string, accept: boolean) =>
    answerInvitation('delivery-company-invitations', memberId, accept),
};

/** The choices of the partner application forms. */
export const onboardingOptionsApi = {
  options: () => accountCall<ApplicationFormOptions>('GET', '/applications/options'),
  merchantRegistration: () =>
    accountCall<ApplicationFormOptions>('GET', '/applications/options?merchantRegistration=1'),
};
