import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { formOptions, partnerApplication } from '../testing/partnerRecords';
import type { RegistrationDraft, RegistrationLocation } from './RegistrationDraft';
import { stepProblem } from './stepProblem';

const place: RegistrationLocation = {
  key: 'a',
  tradeName: 'Kasozi Ntinda',
  countryId: 'ug',
  cityId: 'kampala',
  wardId: 'ntinda',
  latitude: 0.35,
  longitude: '32.61',
  locationConfirmed: true,
  contactMode: 'SAME',
};
const draft: RegistrationDraft = {
  sellingActivities: ['BUILD'],
  ownershipType: 'BUSINESS',
  registeredName: 'Kasozi Traders Ltd',
  tradingSameAsRegistered: true,
  businessType: 'LIMITED',
  activityCategoryIds: { BUILD: ['tools'] },
  activityDetailIds: { BUILD: ['saws', 'blades'] },
  contactMode: 'SAME',
  merchants: [place],
  payoutArrangement: 'SHARED',
};
const payout = { id: 'p', accountType: 'MOBILE_MONEY' } as const;
const certificate = (reviewStatus: string) => ({ documentId: reviewStatus, kind: 'CERTIFICATE', reviewStatus });
const agreement = { kind: 'TERMS', title: 'Terms', version: '1', text: '…', accepted: true };
const application = partnerApplication({
  accountPhone: '+256701234567',
  accountEmail: 'Kasozi@example.com',
  company: { sharedPayoutAccounts: [payout], merchants: [{ key: 'a', contacts: {}, payoutAccounts: [] }] },
  requiredDocuments: [
    { kind: 'CERTIFICATE', label: 'Certificate', optional: false },
    { kind: 'LICENCE', label: 'Licence', optional: true },
  ],
  documents: [certificate('PENDING')],
  agreements: [agreement],
});
const problem = (step: number, change: RegistrationDraft = {}, fields: Partial<PartnerApplication> = {}) =>
  stepProblem(step, {
    draft: { ...draft, ...change },
    application: { ...application, ...fields },
    options: formOptions(),
  });
const at = (change: RegistrationLocation) => ({ merchants: [{ ...place, ...change }] });
const own = {
  contactMode: 'DIFFERENT',
  merchantEmail: 'ntinda@example.com',
  merchantWhatsapp: '0701 234 567',
} as const;
const business = {
  contactMode: 'DIFFERENT',
  companyEmail: ' kasozi@EXAMPLE.com',
  companyWhatsapp: '0701234567',
} as const;
const restaurant: RegistrationDraft = { sellingActivities: ['RESTAURANT'] };
/** The area is found by the pin, once that is confirmed. */
const unplaced = { countryId: '', cityId: '', wardId: '', locationConfirmed: false };
const verified = { email: { value: 'Ntinda@example.com', verified: true } };

it('has nothing against a complete registration', () => {
  expect([0, 1, 2, 3, 4, 5, 6].map((step) => problem(step))).toEqual(Array(7).fill(null));
});

it.each<[string, RegistrationDraft]>([
  ['Select at least one business activity.', { sellingActivities: ['FISHING'] }],
  ['Select Vehicle Dealer, Vehicle Broker, or both.', { sellingActivities: ['PROPERTY', 'MOTORS'] }],
  ['Choose Individual or Business.', { ownershipType: undefined }],
  ['Enter your legal name.', { ownershipType: 'INDIVIDUAL', legalName: '42' }],
  ['Enter your operating name.', { ownershipType: 'INDIVIDUAL', legalName: 'Ñô' }],
  ['Choose whether the trading name is the same.', { tradingSameAsRegistered: undefined, businessType: '' }],
  ['Describe the business type.', { businessType: 'OTHER' }],
  ['Enter your restaurant name.', { sellingActivities: ['RESTAURANT'] }],
])('asks for the business: %s', (text, change) => {
  expect(problem(1, change)).toBe(text);
});

it('asks a restaurant for no business type', () => {
  expect(problem(1, { sellingActivities: ['RESTAURANT'], tradingName: 'Rolex Corner', businessType: '' })).toBeNull();
});

it.each<[string, RegistrationDraft]>([
  ['Choose at least one valid Build category.', { activityCategoryIds: { BUILD: ['tools', 'gone'] } }],
  ['Review your health business choices.', { healthBusinessTypes: ['PHARMACY'], activityDetailIds: { BUILD: ['x'] } }],
  ['Review the Build subcategories; a choice is no longer available.', { activityDetailIds: { BUILD: ['blades'] } }],
])('asks for the categories: %s', (text, change) => {
  expect(problem(2, change)).toBe(text);
});

it.each<[string | null, RegistrationDraft, Partial<PartnerApplication>?]>([
  ['Enter business contact details because your account has no phone number.', {}, { accountPhone: null }],
  ['Enter valid business email and phone details.', { ...business, companyWhatsapp: '12' }],
  [null, business],
  ['Verify the business email address.', business, { accountEmail: null }],
  ['Keep one business location to continue.', { merchants: [place, place] }],
  ['Location 1: choose a supported country, city and ward.', at({ cityId: 'kasese', wardId: 'nyamwamba' })],
  ['Location 1: set and confirm the map location.', at({ latitude: 0, longitude: 0 })],
  ['Location 1: set and confirm the map location.', at({ latitude: '' })],
  ['Location 1: set and confirm the map location.', { ...restaurant, ...at(unplaced) }],
  [
    'Location 1: choose a supported country, city and ward.',
    { ...restaurant, ...at({ ...unplaced, locationConfirmed: true }) },
  ],
  ['Location 1: verify the email address.', at(own), { contacts: verified }],
  [null, { ...business, ...at(own) }, { contacts: verified }],
])('asks for the location: %s', (text, change, fields = {}) => {
  expect(problem(3, change, fields)).toBe(text);
});

it('asks for one payout account, where the business wants to be paid', () => {
  const both = { sharedPayoutAccounts: [payout], merchants: [{ key: 'a', contacts: {}, payoutAccounts: [payout] }] };
  const shared = 'Add one shared payout account and remove any separate accounts.';
  const separate = 'Add a payout account for the business location and remove any shared account.';
  expect(problem(4, {}, { company: both })).toBe(shared);
  expect(problem(4, {}, { company: null })).toBe(shared);
  expect(problem(4, { payoutArrangement: 'PER_MERCHANT' }, { company: both })).toBe(separate);
  expect(
    problem(4, { payoutArrangement: 'PER_MERCHANT' }, { company: { ...both, sharedPayoutAccounts: [] } }),
  ).toBeNull();
  expect(problem(4, { payoutArrangement: '' })).toBe('Choose the payout arrangement.');
});

it('asks for the papers: a new certificate counts, whether the server names it last or first', () => {
  const upload = 'Upload the required certificate.';
  expect(problem(5, {}, { documents: [certificate('REJECTED'), certificate('REJECTED')] })).toBe(upload);
  expect(problem(5, {}, { documents: [certificate('REJECTED'), certificate('PENDING')] })).toBeNull();
  expect(problem(5, {}, { documents: [certificate('PENDING'), certificate('REJECTED')] })).toBeNull();
  expect(problem(5, {}, { agreements: [] })).toBe('Read and accept the current Merchant Agreement.');
});
