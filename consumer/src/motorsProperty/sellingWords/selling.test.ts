/*
 * Checks the rules and words that guide a seller of a vehicle or a property, without drawing a
 * screen. Tables run the same draft or the same answers through small changes, so each row shows
 * what one change does. Vehicles and properties are often compared side by side, because their
 * stages differ: only vehicles have "CONDITION", only properties "LOCATION" and a last step to
 * "STATUS".
 */
import { motorListingState } from './listingState';
import { MOTOR_CHOICES, MOTOR_FIELDS, motorChoiceText } from './motorFields';
import {
  MOTOR_STAGE_LABELS,
  MOTOR_STAGES,
  motorEditStage,
  motorListingTitle,
  motorNextStage,
  motorResumeStage,
  motorStageError,
  motorStageFields,
  type SellerListingStage,
} from './motorStages';
import { PROPERTY_CHOICES, PROPERTY_FIELDS, propertyBasic, propertyChoiceText } from './propertyFields';
import { propertyEditStage, propertyListingTitle, propertyNextStage, propertyResumeStage } from './propertyStages';

/**
 * The stages of both marketplaces together. The order counts: the joined texts expected below come
 * from filtering this list.
 */
const STAGES: SellerListingStage[] = [
  'PHOTOS',
  'DETAILS',
  'CONDITION',
  'LOCATION',
  'PRICE',
  'DOCUMENTS',
  'REVIEW',
  'STATUS',
];

/**
 * Passes each stage but "DOCUMENTS", as it has no answer about the logbook. Some values sit on an
 * edge: the spaces around "PETROL" must be trimmed, the mileage is the highest allowed, and
 * without a district the town alone has to do.
 */
const car: Record<string, string> = {
  make: 'Toyota',
  model: 'Premio',
  model_year: '2008',
  fuel_type: ' PETROL ',
  transmission: 'AUTOMATIC',
  condition: 'GOOD',
  import_status: 'LOCAL_USED',
  mileage: '5000000',
  mileage_unit: 'KM',
  asking_price: '15000000',
  town: 'Lira',
};

// The years lie on both sides of the limits: 1899 is too early, 2100 still passes. "00005000" is a
// small number but has eight digits, and the pattern takes seven at most. "REVIEW" asks nothing,
// so even an empty make passes there.
it.each<[SellerListingStage, Record<string, string>, string | undefined]>([
  ['DETAILS', {}, undefined],
  ['DETAILS', { model: ' ' }, 'Complete: Model.'],
  ['DETAILS', { model_year: '1899' }, 'Enter a four-digit year.'],
  ['DETAILS', { model_year: '2100' }, undefined],
  ['DETAILS', { fuel_type: 'WOOD' }, 'Choose: Fuel.'],
  ['CONDITION', {}, undefined],
  ['CONDITION', { mileage: '5000001' }, 'Enter the number shown on the vehicle.'],
  ['CONDITION', { mileage: '00005000' }, 'Enter the number shown on the vehicle.'],
  ['PRICE', {}, undefined],
  ['PRICE', { asking_price: '1,000' }, 'Enter your price in shillings.'],
  ['PRICE', { town: ' ' }, 'Enter the district or town where the vehicle is.'],
  ['DOCUMENTS', {}, 'Complete: Do you have the logbook?.'],
  ['REVIEW', { make: '' }, undefined],
])('checks a car at %s with %j: %s', (stage, changes, problem) => {
  const answers = { ...car, ...changes };
  // The reader has to return text for any field, since the check trims what it gets. A field the
  // car lacks therefore reads as empty.
  expect(motorStageError('CAR', stage, (field) => answers[field] ?? '')).toBe(problem);
});

it('asks heavy equipment neither for a gearbox nor for a distance', () => {
  const asked = STAGES.flatMap((stage) => motorStageFields('CONSTRUCTION_EQUIPMENT', stage));
  // Six required fields of "DETAILS" and "CONDITION", five about damage and two about papers make
  // 13. The stages that ask nothing add empty lists.
  expect(asked).toHaveLength(13);
  for (const field of ['transmission', 'mileage', 'mileage_unit']) expect(asked).not.toContain(field);
  // Four required fields and the five about damage, which are asked of each kind.
  expect(motorStageFields('CAR', 'CONDITION')).toHaveLength(9);
});

// A vehicle skips missing fields that none of its stages lists, such as "landmark", while a
// property counts whatever is not a place as a detail, even "asking_price". A blank town stops
// only the vehicle, because the property goes by `missing` alone.
it.each([
  [{ hasPhoto: false }, 'PHOTOS', 'PHOTOS'],
  [{ missing: ['mileage', 'transmission'] }, 'DETAILS', 'DETAILS'],
  [{ missing: ['district', 'mileage'] }, 'CONDITION', 'DETAILS'],
  [{ missing: ['landmark'] }, 'DOCUMENTS', 'LOCATION'],
  [{ missing: ['asking_price'] }, 'DOCUMENTS', 'DETAILS'],
  [{ price: 0 }, 'PRICE', 'PRICE'],
  [{ price: undefined }, 'PRICE', 'PRICE'],
  [{ town: ' ' }, 'PRICE', 'DOCUMENTS'],
  [{}, 'DOCUMENTS', 'DOCUMENTS'],
])('with %j a vehicle goes on at %s, a property at %s', (changes, vehicle, property) => {
  // The changes come last to win over the defaults. That holds for `price: undefined` too, since a
  // spread copies a key whose value is undefined.
  const draft = { hasPhoto: true, missing: [], price: '15000000', town: 'Lira', ...changes };
  expect([motorResumeStage(draft), propertyResumeStage(draft)]).toEqual([vehicle, property]);
});

it('leads through the stages', () => {
  expect(MOTOR_STAGES.map((stage) => MOTOR_STAGE_LABELS[motorNextStage(stage)])).toEqual([
    'Vehicle',
    'Condition',
    'Price & place',
    'Private papers',
    'Send',
    'Send',
  ]);
  // "STATUS" is no vehicle stage, so its index is -1, and the step after it is the first stage.
  expect(motorNextStage('STATUS')).toBe('PHOTOS');
  const road: SellerListingStage[] = ['PHOTOS'];
  // Ends only when the steps reach "STATUS". A circle among the stages would keep this loop
  // running.
  while (road.at(-1) !== 'STATUS') road.push(propertyNextStage(road.at(-1) ?? 'STATUS'));
  expect(road.join(' ')).toBe('PHOTOS DETAILS LOCATION PRICE DOCUMENTS REVIEW STATUS');
  expect(propertyNextStage('STATUS')).toBe('STATUS');
  expect(STAGES.filter(motorEditStage).join(' ')).toBe('DETAILS CONDITION PRICE DOCUMENTS');
  expect(STAGES.filter(propertyEditStage).join(' ')).toBe('DETAILS LOCATION PRICE');
});

it('asks of each kind of property what matters there', () => {
  // Drops the three questions that all kinds share.
  const own = (kind: string) => propertyBasic(kind).slice(3).join(' ');
  expect(['LAND', 'ESTATE', 'HOUSE', 'COMMERCIAL_BUILDING'].map(own)).toEqual([
    'area area_unit road_access',
    'construction_status',
    'construction_status bedrooms bathrooms',
    'construction_status commercial_use building_area_sqm',
  ]);
});

it('makes titles', () => {
  expect(motorListingTitle(' Toyota', '', '2008 ')).toBe('Toyota 2008');
  // Joined, the parts have 100 + 1 + 100 + 1 + 4 = 206 characters, which are cut to 140.
  expect(motorListingTitle('a'.repeat(100), 'b'.repeat(100), '2008')).toHaveLength(140);
  expect(propertyListingTitle('HOUSE', ' Lira ')).toBe('House for sale in Lira');
  expect(propertyListingTitle('CASTLE', ' ')).toBe('Property for sale');
});

it('has a question for each choice, and words for each answer', () => {
  for (const field of Object.keys(MOTOR_CHOICES)) expect(MOTOR_FIELDS).toHaveProperty(field);
  for (const field of Object.keys(PROPERTY_CHOICES)) expect(PROPERTY_FIELDS).toHaveProperty(field);
  expect(['LOCAL_USED', 'FULL'].map(motorChoiceText)).toEqual(['Used in Uganda', 'full']);
  expect(['SQ_FT', 'NO ROAD ACCESS', 'OWNER_OCCUPIED'].map(propertyChoiceText)).toEqual([
    'Square feet',
    'no road access',
    'owner occupied',
  ]);
  expect(['UNCONFIRMED', 'ON_HOLD'].map(motorListingState)).toEqual(['Confirm still available', 'on hold']);
});
