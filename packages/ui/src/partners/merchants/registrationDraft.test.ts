import { partnerApplication } from '../testing/partnerRecords';
import { editDraft } from './draftRules';
import { HEALTH_REGISTRATION_ROOT, validHealthBusinessTypes } from './healthBusinessTypes';
import { initialDraft } from './initialDraft';
import type { RegistrationDraft } from './RegistrationDraft';
import { stepsFor } from './registrationSteps';
import { withSelection } from './withSelection';

const farmer: RegistrationDraft = {
  ownershipType: 'INDIVIDUAL',
  sellingActivities: ['FARM', 7, 'FISHING'],
  legalName: 'Okello Peter',
  contactMode: 'DIFFERENT',
  merchants: [{ key: 'a' }],
};
const restaurant: RegistrationDraft = {
  sellingActivities: ['RESTAURANT'],
  merchants: [{ key: 'a', tradeName: 'Rolex Corner' }],
};
const payout = { id: 'p', accountType: 'MOBILE_MONEY' } as const;
const company = (paid: boolean) => ({
  sharedPayoutAccounts: [],
  merchants: [{ key: 'a', contacts: {}, payoutAccounts: paid ? [payout] : [] }],
});

describe('opened', () => {
  it.each<[string, RegistrationDraft, number, object?]>([
    ['at the saved step', { sellingActivities: ['RETAIL'], registrationStep: 4 }, 4],
    ['at the start for a step that does not exist', { registrationStep: 2.5 }, 1],
    ['past the categories when there are none', { sellingActivities: ['WHOLESALE'], registrationStep: 2 }, 3],
    ['at the start while a role is missing', { sellingActivities: ['MOTORS'], registrationStep: 4 }, 1],
    ['at the start for a restaurant from before', { ...restaurant, registrationStep: 4 }, 1],
    ['at the payout of an unpaid restaurant', { ...restaurant, restaurantRegistration: true, registrationStep: 5 }, 4],
    [
      'at the end of a paid restaurant',
      { ...restaurant, restaurantRegistration: true, registrationStep: 5 },
      5,
      { company: company(true) },
    ],
  ])('%s', (_, data, step, fields = {}) => {
    expect(initialDraft(partnerApplication({ data, ...fields })).registrationStep).toBe(step);
  });

  it('names a farmer and what they sell, and a restaurant after its place', () => {
    const application = partnerApplication({ data: farmer, accountEmail: 'okello@example.com' });
    expect(initialDraft(application)).toMatchObject({
      tradingName: 'Farm seller',
      companyEmail: 'okello@example.com',
      payoutArrangement: 'SHARED',
      merchants: [{ key: 'a', tradeName: 'Farm seller', contactMode: 'SAME' }],
    });
    expect(initialDraft(partnerApplication({ data: restaurant }))).toMatchObject({
      tradingName: 'Rolex Corner',
      restaurantRegistration: true,
      contactMode: 'DIFFERENT',
    });
  });
});

describe('edited', () => {
  const application = partnerApplication({ data: farmer, accountEmail: 'okello@example.com' });

  it('leaves a name and an e-mail empty that a farmer has deleted', () => {
    const cleared = editDraft(
      initialDraft(application),
      (draft) => ({ ...draft, legalName: '', companyEmail: '' }),
      application,
    );
    expect(cleared).toMatchObject({ legalName: '', companyEmail: '' });
    const same = editDraft(cleared, (draft) => ({ ...draft, contactMode: 'SAME' }), application);
    const different = editDraft(same, (draft) => ({ ...draft, contactMode: 'DIFFERENT' }), application);
    expect(different).toMatchObject({ legalName: '', companyEmail: 'okello@example.com' });
  });

  it('takes the names of a farm away with the farm alone', () => {
    const draft = {
      ...initialDraft(application),
      merchants: [{ tradeName: 'Farm seller' }, { tradeName: 'Kasubi stall' }],
    };
    const chosen = { activities: ['FARM' as const, 'RETAIL' as const], categoryIds: {}, detailIds: {} };
    expect(editDraft(draft, (old) => withSelection(old, chosen), application)).toMatchObject({
      tradingName: '',
      merchants: [{ tradeName: '' }, { tradeName: 'Kasubi stall' }],
    });
  });

  it('lets a single shop follow the name of its business, unless it has one of its own', () => {
    const shop = (tradeName: string) =>
      partnerApplication({
        data: { sellingActivities: ['RETAIL'], tradingName: 'Kasozi', merchants: [{ key: 'a', tradeName }] },
      });
    const rename = (draft: RegistrationDraft) => ({ ...draft, tradingName: 'Kasozi & Sons' });
    const nameIn = (opened: ReturnType<typeof shop>) =>
      editDraft(initialDraft(opened), rename, opened).merchants?.[0]?.tradeName;
    expect(['', 'Kasozi', 'Owino stall'].map((name) => nameIn(shop(name)))).toEqual([
      'Kasozi & Sons',
      'Kasozi & Sons',
      'Owino stall',
    ]);
  });
});

it('keeps categories only for the activities that have them', () => {
  const selected = withSelection(
    { healthBusinessTypes: ['PHARMACY'] },
    {
      activities: ['RETAIL', 'WHOLESALE', 'HEALTH'],
      categoryIds: { RETAIL: ['a', 'b'], HEALTH: ['b', 'c'], BUILD: ['d'], WHOLESALE: ['e', HEALTH_REGISTRATION_ROOT] },
      detailIds: {},
    },
  );
  expect(selected).toMatchObject({
    activityCategoryIds: { RETAIL: ['a', 'b'], HEALTH: ['b', 'c'], WHOLESALE: [HEALTH_REGISTRATION_ROOT] },
    businessCategoryIds: ['a', 'b', 'c'],
    healthBusinessTypes: ['PHARMACY'],
  });
  const without = withSelection(selected, { activities: ['MOTORS'], categoryIds: {}, detailIds: {} });
  expect(without).toMatchObject({ activityCategoryIds: {}, healthBusinessTypes: [] });
  expect([stepsFor(without), stepsFor(selected)]).toEqual([
    [1, 3, 4, 5],
    [1, 2, 3, 4, 5],
  ]);
  expect(validHealthBusinessTypes(['PHARMACY'], selected.activityCategoryIds)).toBe(true);
  expect(validHealthBusinessTypes(['PHARMACY', 'PHARMACY'], selected.activityCategoryIds)).toBe(false);
  expect(validHealthBusinessTypes(['PHARMACY'], without.activityCategoryIds)).toBe(false);
});
