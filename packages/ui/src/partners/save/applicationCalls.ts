import { type ContactChannel, onboardingApi, type PlaceOwner } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import type { NewPayoutAccount, PayoutAccount } from '../../account/onboarding/payoutAccount';
import { isEditable } from '../applicationTables';
import type { ApplicationWork } from './ApplicationWork';
import { holdsContact } from './holdsContact';

/**
 * What a form does beside saving its values. Each call saves them first. A contact or an account of one place of a
 * company names the place by its key.
 */
export function applicationCalls(work: ApplicationWork) {
  const { applicationId: id, kind } = work.getView().application;
  const ownerOf = (placeKey?: string): PlaceOwner =>
    placeKey === undefined ? {} : kind === 'PUDO_COMPANY' ? { facilityKey: placeKey } : { merchantKey: placeKey };

  return {
    submit: () => work.change({ send: () => onboardingApi.submit(id), hasArrived: (now) => !isEditable(now) }),

    acceptAgreement: (agreement: { kind: string; version: string }) =>
      work.change({
        send: () => onboardingApi.acceptAgreement(id, { kind: agreement.kind, version: agreement.version }),
        hasArrived: ({ agreements }) =>
          (agreements ?? []).some(
            (one) => one.kind === agreement.kind && one.version === agreement.version && one.accepted,
          ),
      }),

    uploadDocument: (document: { kind: string; dataBase64: string }) => {
      const count = ({ documents }: PartnerApplication) => documents.filter((one) => one.kind === document.kind).length;
      return work.change({
        send: () => onboardingApi.uploadDocument(id, document),
        hasArrived: (now, before) => count(now) > count(before),
      });
    },

    sendCode: (channel: ContactChannel, value: string, placeKey?: string) =>
      work.ask(() => onboardingApi.sendContactCode(id, { channel, value, ...ownerOf(placeKey) })),

    verify: (channel: ContactChannel, value: string, code: string, placeKey?: string) =>
      work.change({
        send: () => onboardingApi.verifyContact(id, { channel, value, code, ...ownerOf(placeKey) }),
        hasArrived: (now) => holdsContact(contactsOf(now, placeKey), channel, value),
      }),

    addPayout: (account: NewPayoutAccount, placeKey?: string) =>
      work.change({
        send: () => onboardingApi.addPayout(id, { ...account, ...ownerOf(placeKey) }),
        hasArrived: (now, before) => payoutIds(now).some((one) => !payoutIds(before).includes(one)),
      }),

    removePayout: (accountId: string) =>
      work.change({
        send: () => onboardingApi.removePayout(id, accountId),
        hasArrived: (now) => !payoutIds(now).includes(accountId),
      }),
  };
}

const placesOf = ({ company, facilityCompany }: PartnerApplication) => [
  ...(company?.merchants ?? []),
  ...(facilityCompany?.facilities ?? []),
];

const contactsOf = (application: PartnerApplication, placeKey?: string): PartnerContacts | undefined =>
  placeKey === undefined ? application.contacts : placesOf(application).find(({ key }) => key === placeKey)?.contacts;

/** Of every account that the application names, wherever it belongs. */
function payoutIds(application: PartnerApplication): string[] {
  const { payoutAccounts, company, facilityCompany, deliveryCompany } = application;
  const lists: (PayoutAccount[] | null | undefined)[] = [
    payoutAccounts,
    company?.sharedPayoutAccounts,
    facilityCompany?.sharedPayoutAccounts,
    deliveryCompany?.payoutAccounts,
    ...placesOf(application).map((place) => place.payoutAccounts),
  ];
  return lists.flatMap((list) => list ?? []).map(({ id }) => id);
}
