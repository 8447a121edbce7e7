/*
 * Builds a new application for an account from the settings of its partner kind. The values are
 * tidied first, because the papers depend on what they say about ownership and company.
 */
import type { Account } from '../../records/account';
import { type PartnerApplication, partnerApplication } from '../../records/partnerApplication';
import { Refusal } from '../../server/Refusal';
import { PARTNER_KINDS, papersOf } from './partnerKinds';
import { savedValues } from './savedValues';

/** A new application with the papers of its kind. A company begins with one place or vehicle. */
export function startApplication(
  { phoneNumber, email }: Account,
  kind: string,
  fields: Partial<PartnerApplication> = {},
): PartnerApplication {
  const partner = PARTNER_KINDS.get(kind);
  if (!partner) throw new Refusal(400, 'Choose what to apply for.');
  const { agreement, entries } = partner;
  // The first entry stands before the caller's data, so a list that the caller sends replaces it.
  // savedValues then gives a key to each entry that has none.
  const data = savedValues(kind, { ...(entries && { [entries.list]: [entries.first] }), ...fields.data });
  // The caller's fields may replace the defaults above them, but data comes last: otherwise the
  // raw values would overwrite the tidied ones with their keys.
  return partnerApplication({
    kind,
    requiredDocuments: papersOf(kind, data),
    agreements: [
      {
        kind: `${partner.app}_TERMS`,
        title: agreement,
        version: '3',
        text: 'You keep your details true, treat customers fairly and hand over orders on time. Marevo pays you to the account that you name. Either side may end this agreement in writing.',
        accepted: false,
      },
    ],
    accountPhone: phoneNumber ?? undefined,
    accountEmail: email,
    ...fields,
    data,
  });
}
