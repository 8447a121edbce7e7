import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { normalizeConsumerRegistrationPhone } from '../../account/signUp/normalizeConsumerRegistrationPhone';
import { individualFarmOnly, locationsOf, restaurantOnly, retailOnly, string } from './draftReaders';
import type { RegistrationDraft, RegistrationLocation } from './RegistrationDraft';
import { FARM_DEFAULT_NAME } from './sellingActivities';

/**
 * Applied after every edit: a farmer, a restaurant and a single shop get their names, contacts and payout arrangement
 * by rules of their own. Any other draft stays as it is.
 */
export function registrationDraft(draft: RegistrationDraft, application: PartnerApplication): RegistrationDraft {
  if (individualFarmOnly(draft)) return farmDraft(draft);
  if (restaurantOnly(draft)) return restaurantDraft(draft, application);
  const [shop, ...others] = locationsOf(draft);
  return retailOnly(draft) && shop && others.length === 0 ? shopDraft(draft, shop, application) : draft;
}

/**
 * Makes an edit of the applicant. The owner's name and e-mail are filled in only when the kind of business or the
 * contacts have changed: after any other edit, an empty field stays empty.
 */
export function editDraft(
  draft: RegistrationDraft,
  change: (draft: RegistrationDraft) => RegistrationDraft,
  application: PartnerApplication,
): RegistrationDraft {
  let changed = change(draft);
  if (changed.contactMode !== draft.contactMode) changed = withAccountEmail(changed, application);
  if (!individualFarmOnly(draft)) changed = withFarmersDetails(changed, application);
  return registrationDraft(changed, application);
}

/** Fills a farmer's empty name and e-mail with what is known of them. */
export function withFarmersDetails(draft: RegistrationDraft, application: PartnerApplication): RegistrationDraft {
  if (!individualFarmOnly(draft)) return draft;
  const legalName = string(draft.legalName) || string(application.data.legalName);
  return withAccountEmail({ ...draft, legalName }, application);
}

const withAccountEmail = (draft: RegistrationDraft, { accountEmail }: PartnerApplication): RegistrationDraft =>
  draft.contactMode === 'DIFFERENT' && !string(draft.companyEmail) && accountEmail
    ? { ...draft, companyEmail: accountEmail }
    : draft;

const sameContacts = (draft: RegistrationDraft, tradeName: string): RegistrationLocation[] =>
  locationsOf(draft).map((location) => ({ ...location, tradeName, contactMode: 'SAME' }));

const farmDraft = (draft: RegistrationDraft): RegistrationDraft => ({
  ...draft,
  tradingName: FARM_DEFAULT_NAME,
  tradingSameAsRegistered: false,
  payoutArrangement: draft.payoutArrangement || 'SHARED',
  merchants: sameContacts(draft, FARM_DEFAULT_NAME),
});

/** Gives the restaurant's name to the business and its place, and the account's e-mail to the business. */
export function restaurantDraft(draft: RegistrationDraft, application: PartnerApplication): RegistrationDraft {
  if (!restaurantOnly(draft)) return draft;
  const { accountPhone, accountEmail } = application;
  const name =
    typeof draft.tradingName === 'string'
      ? draft.tradingName
      : registeredAsTrading(draft) || string(locationsOf(draft)[0]?.tradeName);
  const phone = draft.companyWhatsapp;
  return {
    ...draft,
    tradingName: name,
    tradingSameAsRegistered: false,
    contactMode: accountPhone && draft.contactMode !== 'DIFFERENT' ? 'SAME' : 'DIFFERENT',
    ...(accountEmail && { companyEmail: accountEmail }),
    ...(typeof phone === 'string' && { companyWhatsapp: normalizeConsumerRegistrationPhone(phone) ?? phone }),
    payoutArrangement: draft.payoutArrangement || 'SHARED',
    merchants: sameContacts(draft, name),
  };
}

export const registeredAsTrading = (draft: RegistrationDraft) =>
  draft.tradingSameAsRegistered === true ? string(draft.registeredName) : '';

/** What customers know the business by. */
const businessName = (draft: RegistrationDraft) =>
  draft.ownershipType === 'BUSINESS' && draft.tradingSameAsRegistered === true
    ? string(draft.registeredName)
    : string(draft.tradingName);

function shopDraft(draft: RegistrationDraft, shop: RegistrationLocation, { data }: PartnerApplication) {
  const saved = locationsOf(data).find(({ key }) => key === shop.key);
  const isNamedAlike = string(saved?.tradeName) !== '' && saved?.tradeName === businessName(data);
  const retailReuseName = draft.retailReuseName ?? (!string(shop.tradeName).trim() || isNamedAlike);
  const location: RegistrationLocation = {
    ...shop,
    ...(retailReuseName && { tradeName: businessName(draft) }),
    contactMode: shop.contactMode || 'SAME',
  };
  return {
    ...draft,
    retailReuseName,
    merchants: [location],
    payoutArrangement: draft.payoutArrangement || 'SHARED',
  } satisfies RegistrationDraft;
}
