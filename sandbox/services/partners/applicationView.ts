/*
 * Turns a stored application into what its applicant sees: the record itself, a checklist with
 * what is still missing, and a block for companies. The needs are computed once and feed the
 * checklist, the summary and the first problem of the company block, so these agree with each
 * other.
 */
import { noDetails, type PartnerApplication } from '../../records/partnerApplication';
import { CITIES, WARDS } from '../../records/places';
import { applicationNeeds, missingOf } from './applicationNeeds';
import { entriesOf } from './savedValues';

/** An application as its applicant reads it. */
export function applicationView(application: PartnerApplication) {
  // Places and questions don't go out as they are stored: places return inside the company block,
  // and questions as the review note of the need with the same key.
  const { places, questions, ...view } = application;
  const needs = applicationNeeds(application);
  const outstanding = missingOf(needs);
  // Optional papers are no needs, so they are looked up here. Any upload takes a paper off this
  // list, even a rejected one.
  const helpful = application.requiredDocuments.filter(
    ({ kind, optional }) => optional && !application.documents.some((document) => document.kind === kind),
  );
  // With 7 needs of which 2 are open, the summary reads 5 satisfied of 7.
  return {
    ...view,
    ...companyView(application, outstanding[0] ?? null),
    missingFields: outstanding,
    checklist: needs.map((need) => ({
      ...need,
      classification: 'REQUIRED',
      status: questions[need.key] ? 'NEEDS_CLARIFICATION' : 'NOT_REVIEWED',
      reviewNote: questions[need.key],
    })),
    checklistSummary: {
      required: { satisfied: needs.length - outstanding.length, total: needs.length, outstanding },
      recommended: { missing: helpful.map(({ label }) => label) },
    },
  };
}

function companyView({ kind, data, places, payoutAccounts }: PartnerApplication, firstProblem: string | null) {
  const entries = entriesOf(kind, data);
  // An entry for which nothing was saved yet gets empty details, so each one has the same shape.
  const saved = entries.map(({ key }) => ({ key, ...(places[String(key)] ?? noDetails()) }));
  /** Set when the application only adds to this company. */
  const companyId = data.companyId ?? null;
  const company = { firstProblem, sharedPayoutAccounts: payoutAccounts };
  // Each company kind has its own name for the block and its fields; other kinds add nothing to
  // the view.
  switch (kind) {
    case 'MERCHANT_COMPANY':
      return { company: { ...company, addMerchantsToCompanyId: companyId, minMerchants: 1, merchants: saved } };
    case 'PUDO_COMPANY':
      return {
        facilityCompany: { ...company, addFacilitiesToOrganizationId: companyId, minFacilities: 1, facilities: saved },
      };
    case 'DELIVERY_COMPANY':
      return {
        deliveryCompany: {
          firstProblem,
          changeForOrganizationId: companyId,
          payoutAccounts,
          minVehicles: 1,
          vehicles: entries.map(({ key, cityId, serviceWardIds }) => ({ key, area: areaOf(cityId, serviceWardIds) })),
        },
      };
    default:
      return {};
  }
}

/**
 * The area is left undefined until the city is known and at least one ward is found. Ward ids that
 * are not in WARDS are dropped, and the names follow the order of WARDS, not that of the choice.
 */
function areaOf(cityId: unknown, wardIds: unknown) {
  const city = CITIES.find(({ id }) => id === cityId);
  const wards = WARDS.filter(({ id }) => Array.isArray(wardIds) && wardIds.includes(id));
  return city && wards.length > 0 ? { city: city.name, wards: wards.map(({ name }) => name) } : undefined;
}
