import type { PartnerApplication } from '../../account/onboarding/partnerApplication';

const isOne = (one: PartnerApplication) => (other: PartnerApplication) => one.applicationId === other.applicationId;

/** The record, or the known one of the same application if that has a higher version. */
const newer = (application: PartnerApplication, known: readonly PartnerApplication[]): PartnerApplication => {
  const held = known.find(isOne(application));
  return held && held.version > application.version ? held : application;
};

/** The list as it was read, except for applications of which a newer record is known. */
export const withRead = (known: readonly PartnerApplication[], read: readonly PartnerApplication[]) =>
  read.map((application) => newer(application, known));

/** Puts a newer record in the place of the known one, or a new application first. */
export const withOne = (known: readonly PartnerApplication[], application: PartnerApplication) =>
  known.some(isOne(application))
    ? known.map((one) => (isOne(application)(one) ? newer(application, known) : one))
    : [application, ...known];
