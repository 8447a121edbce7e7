import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { businessProblem } from './businessProblem';
import { categoriesProblem } from './categoriesProblem';
import { locationsOf } from './draftReaders';
import { locationProblem } from './locationProblem';
import type { RegistrationDraft } from './RegistrationDraft';

interface Registration {
  draft: RegistrationDraft;
  application: PartnerApplication;
  options: ApplicationFormOptions;
}

/** The first thing that a step lacks, in words for the applicant; null when the next step may follow. */
export function stepProblem(step: number, { draft, application, options }: Registration): string | null {
  switch (step) {
    case 1:
      return businessProblem(draft, options);
    case 2:
      return categoriesProblem(draft, options);
    case 3:
      return locationProblem(draft, application, options);
    case 4:
      return payoutProblem(draft, application);
    case 5:
      return papersProblem(application);
    default:
      return null;
  }
}

function payoutProblem(draft: RegistrationDraft, { company }: PartnerApplication): string | null {
  const shared = company?.sharedPayoutAccounts.length ?? 0;
  const places = company?.merchants ?? [];
  const accountsOf = (key: string | undefined) => places.find((place) => place.key === key)?.payoutAccounts.length ?? 0;
  switch (draft.payoutArrangement) {
    case 'SHARED':
      return shared === 1 && places.every(({ payoutAccounts }) => payoutAccounts.length === 0)
        ? null
        : 'Add one shared payout account and remove any separate accounts.';
    case 'PER_MERCHANT':
      return company && shared === 0 && locationsOf(draft).every(({ key }) => accountsOf(key) === 1)
        ? null
        : 'Add a payout account for the business location and remove any shared account.';
    default:
      return 'Choose the payout arrangement.';
  }
}

function papersProblem({ requiredDocuments, documents, agreements }: PartnerApplication): string | null {
  // One paper of this kind that was not refused is enough, in whichever order the server names them.
  const isMissing = (wanted: string) =>
    !documents.some(({ kind, reviewStatus }) => kind === wanted && reviewStatus !== 'REJECTED');
  if (requiredDocuments.some(({ kind, optional }) => !optional && isMissing(kind))) {
    return 'Upload the required certificate.';
  }
  const isAgreed = Boolean(agreements?.length) && agreements?.every(({ accepted }) => accepted);
  return isAgreed ? null : 'Read and accept the current Merchant Agreement.';
}
