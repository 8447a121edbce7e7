import { formOptions } from '../../testing/partnerRecords';
import type { RegistrationDraft } from '../RegistrationDraft';
import { chosenFor, withActivity, withDetail, withoutPlace, withPlaceValue, withRoot } from './draftEdits';

const catalogue = formOptions().merchantRegistrationCatalogue ?? { roots: [], details: [] };
const builder: RegistrationDraft = { sellingActivities: ['BUILD'] };
const tap = (id: string) => ({ activity: 'BUILD', id, catalogue }) as const;

it('keeps the activities in their order, and puts a new one last', () => {
  const both = withActivity(withActivity({}, 'WHOLESALE'), 'RETAIL');
  expect(both.sellingActivities).toEqual(['WHOLESALE', 'RETAIL']);
  expect(withActivity(both, 'HEALTH').sellingActivities).toEqual(['RETAIL', 'WHOLESALE', 'HEALTH']);
});

it('drops with a category all that stands below it', () => {
  const blades = ['tools', 'saws', 'blades'].reduce(
    (draft, id) => (id === 'tools' ? withRoot(draft, tap(id)) : withDetail(draft, tap(id))),
    builder,
  );
  expect(chosenFor(blades, 'BUILD')).toEqual({ roots: ['tools'], details: ['saws', 'blades'] });
  expect(chosenFor(withDetail(blades, tap('saws')), 'BUILD')).toEqual({ roots: ['tools'], details: [] });
  expect(chosenFor(withRoot(blades, tap('tools')), 'BUILD')).toEqual({ roots: [], details: [] });
});

const place = { key: 'a', latitude: 0.3, cityId: 'kampala', wardId: 'ntinda', locationConfirmed: true };

it.each<[string, string[], [string, unknown], object]>([
  ['a new pin of a shop', ['RETAIL'], ['latitude', 0.4], { ...place, latitude: 0.4 }],
  [
    'a new pin of a restaurant',
    ['RESTAURANT'],
    ['latitude', 0.4],
    { key: 'a', latitude: 0.4, cityId: '', wardId: '', restaurantAreaFallback: false, locationConfirmed: false },
  ],
  [
    'an area that a restaurant has to choose',
    ['RESTAURANT'],
    ['wardId', 'bukoto'],
    { ...place, wardId: 'bukoto', restaurantAreaFallback: true },
  ],
  ['the only country, which fills itself in,', ['RESTAURANT'], ['countryId', 'ug'], { ...place, countryId: 'ug' }],
  ['the same pin again', ['RESTAURANT'], ['latitude', 0.3], place],
])('%s changes of a place what depends on it', (_, sellingActivities, change, changed) => {
  const other = { ...place, key: 'b' };
  const draft = withPlaceValue({ sellingActivities, merchants: [place, other] }, 'a', change);
  expect(draft.merchants).toEqual([changed, other]);
});

it.each([
  [2, '', 'SHARED'],
  [2, 'PER_MERCHANT', 'PER_MERCHANT'],
  [3, '', ''],
] as const)('one of %d places less, paid "%s": then "%s"', (count, payoutArrangement, then) => {
  const merchants = ['a', 'b', 'c'].slice(0, count).map((key) => ({ key }));
  const draft = withoutPlace({ merchants, payoutArrangement }, 'a');
  expect(draft.payoutArrangement).toBe(then);
  expect(withoutPlace(draft, 'a').merchants).toHaveLength(count - 1);
});
