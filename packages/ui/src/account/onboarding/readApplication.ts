import type { PartnerApplication } from './partnerApplication';

type Place = { payoutAccounts: unknown[] };

const places = <One extends Place>(list: One[] | null): One[] =>
  (list ?? []).map((one) => ({ ...one, payoutAccounts: one.payoutAccounts ?? [] }));

/** An application as the server tells it, with an empty list wherever it names none. */
export function readApplication(told: PartnerApplication): PartnerApplication {
  const { checklistSummary: summary, company, facilityCompany, deliveryCompany } = told;
  return {
    ...told,
    data: told.data ?? {},
    documents: told.documents ?? [],
    requiredDocuments: told.requiredDocuments ?? [],
    missingFields: told.missingFields ?? [],
    contacts: told.contacts ?? {},
    checklistSummary: summary && {
      required: { ...summary.required, outstanding: summary.required?.outstanding ?? [] },
      recommended: { missing: summary.recommended?.missing ?? [] },
    },
    company: company && {
      ...company,
      sharedPayoutAccounts: company.sharedPayoutAccounts ?? [],
      merchants: places(company.merchants),
    },
    facilityCompany: facilityCompany && {
      ...facilityCompany,
      sharedPayoutAccounts: facilityCompany.sharedPayoutAccounts ?? [],
      facilities: places(facilityCompany.facilities),
    },
    deliveryCompany: deliveryCompany && {
      ...deliveryCompany,
      payoutAccounts: deliveryCompany.payoutAccounts ?? [],
      vehicles: deliveryCompany.vehicles ?? [],
    },
  };
}
