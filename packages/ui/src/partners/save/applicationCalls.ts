import { FormProblem } from '../../account/FormProblem';
import { type ContactChannel, onboardingApi, type PlaceOwner } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import type { NewPayoutAccount, PayoutAccount } from '../../account/onboarding/payoutAccount';
import { isNumberOf } from '../../money/isNumberOf';
import { FIRST_TRY_ARRIVED } from '../../writes/records/RecordWrite';
import { isEditable } from '../applicationTables';
import type { ApplicationWork } from './ApplicationWork';
import { holdsContact } from './holdsContact';

/**
 * What a form does besides saving its values. Each call saves them first. `placeKey` names the place of a company whose
 * contact or account is meant.
 */
export function applicationCalls(work: ApplicationWork) {
  const { applicationId: id, kind } = work.getView().application;
  const ownerOf = (placeKey?: string): PlaceOwner =>
    placeKey === undefined ? {} : kind === 'PUDO_COMPANY' ? { facilityKey: placeKey } : { merchantKey: placeKey };

  return {
    submit: async () => {
      await work.change({
        name: 'submit',
        sends: 'SUBMIT',
        send: () => onboardingApi.submit(id),
        isDone: (now) => !isEditable(now),
      });
      // A first try has arrived, without what was typed since.
      if (work.isUnsaved()) throw new FormProblem(FIRST_TRY_ARRIVED);
    },

    acceptAgreement: ({ kind: agreement, version }: { kind: string; version: string }) =>
      work.change({
        name: `agreement ${agreement}`,
        sends: version,
        send: () => onboardingApi.acceptAgreement(id, { kind: agreement, version }),
        isDone: ({ agreements }) =>
          (agreements ?? []).some((one) => one.kind === agreement && one.version === version && one.accepted),
      }),

    /** A photo that has not arrived is kept, to be sent again. */
    uploadDocument: async (document: { kind: string; dataBase64: string }) => {
      const held = work.getView().application.documents.map(({ documentId }) => documentId);
      work.keepPaper(document.kind, document.dataBase64);
      await work.change({
        name: `paper ${document.kind}`,
        sends: document.dataBase64,
        send: () => onboardingApi.uploadDocument(id, document),
        isDone: ({ documents }) =>
          documents.some((one) => one.kind === document.kind && !held.includes(one.documentId)),
      });
      work.keepPaper(document.kind, undefined);
    },

    sendCode: (channel: ContactChannel, value: string, placeKey?: string) =>
      work.ask(() => onboardingApi.sendContactCode(id, { channel, value, ...ownerOf(placeKey) })),

    verify: (channel: ContactChannel, value: string, code: string, placeKey?: string) =>
      work.change({
        name: `contact ${channel} ${placeKey}`,
        sends: value,
        send: () => onboardingApi.verifyContact(id, { channel, value, code, ...ownerOf(placeKey) }),
        isDone: (now) => holdsContact(contactsOf(now, placeKey), channel, value),
      }),

    addPayout: (account: NewPayoutAccount, placeKey?: string) => {
      const held = payoutsOf(work.getView().application).map((one) => one.id);
      return work.change({
        name: `payout ${placeKey}`,
        sends: account,
        send: () => onboardingApi.addPayout(id, { ...account, ...ownerOf(placeKey) }),
        isDone: (now) => payoutsOf(now).some((one) => !held.includes(one.id) && isAccount(one, account)) || 'unknown',
        isFinal: true,
      });
    },

    removePayout: (accountId: string) =>
      work.change({
        name: `payout ${accountId}`,
        sends: 'REMOVE',
        send: () => onboardingApi.removePayout(id, accountId),
        isDone: (now) => payoutsOf(now).every((one) => one.id !== accountId),
      }),
  };
}

const placesOf = ({ company, facilityCompany }: PartnerApplication) => [
  ...(company?.merchants ?? []),
  ...(facilityCompany?.facilities ?? []),
];

const contactsOf = (application: PartnerApplication, placeKey?: string): PartnerContacts | undefined =>
  placeKey === undefined ? application.contacts : placesOf(application).find(({ key }) => key === placeKey)?.contacts;

/** All payout accounts that the application names, whether of the company or of one of its places. */
function payoutsOf(application: PartnerApplication): PayoutAccount[] {
  const { payoutAccounts, company, facilityCompany, deliveryCompany } = application;
  const lists: (PayoutAccount[] | null | undefined)[] = [
    payoutAccounts,
    company?.sharedPayoutAccounts,
    facilityCompany?.sharedPayoutAccounts,
    deliveryCompany?.payoutAccounts,
    ...placesOf(application).map((place) => place.payoutAccounts),
  ];
  return lists.flatMap((list) => list ?? []);
}

const isAccount = (stored: PayoutAccount, sent: NewPayoutAccount): boolean =>
  sent.accountType === 'BANK'
    ? isNumberOf(stored.accountNumberMasked, sent.accountNumber)
    : isNumberOf(stored.msisdnMasked, sent.msisdn);
