/*
 * Checks what the page of a vehicle says of its mileage, key facts, seller and inspection
 * findings. The cases centre on input that is incomplete or oddly written, and on which rows
 * disappear and which stay as "Not provided".
 */
import {
  vehicleDetailMileage,
  vehicleDetailValue,
  vehicleInspectionWarnings,
  vehicleKeyDetails,
  vehicleOtherDetails,
  vehicleSellerLabel,
} from './vehicleDetails';

// The unit is trimmed before it is looked up. An unknown unit keeps the number and says so, while
// a negative or unreadable distance drops the unit as well.
it.each([
  [{ mileage: 80_000, mileage_unit: 'KM' }, '80,000 km'],
  [{ mileage: '1200', mileage_unit: ' HOURS ' }, '1,200 hours used'],
  [{ mileage: 80_000, mileage_unit: 'LEAGUES' }, '80,000 (unit not provided)'],
  [{ mileage: -1, mileage_unit: 'KM' }, 'Not provided'],
  [{ mileage: 'many' }, 'Not provided'],
])('reads %j as "%s"', (vehicle, text) => expect(vehicleDetailMileage(vehicle)).toBe(text));

it('asks a digger for neither gearbox nor distance', () => {
  const labels = (kind: string, vehicle = {}) => vehicleKeyDetails(vehicle, kind).map(([label]) => label);
  // With nothing given, equipment loses the gearbox and distance rows, whereas a car keeps all
  // six. A given mileage brings its row back.
  expect(labels('CONSTRUCTION_EQUIPMENT')).toEqual(['Year made', 'Condition', 'Where used', 'Fuel']);
  expect(labels('CONSTRUCTION_EQUIPMENT', { mileage: 12 })).toContain('Distance or hours used');
  expect(labels('CAR')).toHaveLength(6);
});

it('tells values in the words of the seller’s choices, and years without a comma', () => {
  // The leading space does not keep ' LOCAL_USED' from its label. ONE_OWNER has none, so only its
  // underscore is replaced. 1800 gets a comma here because it is not treated as a year.
  expect([' LOCAL_USED', 'ONE_OWNER', true, 1800].map(vehicleDetailValue)).toEqual([
    'Used in Uganda',
    'ONE OWNER',
    'Yes',
    '1,800',
  ]);
  expect(vehicleKeyDetails({ model_year: 2008 }, 'CAR')[0]).toEqual(['Year made', '2008']);
  // The empty trim and the null repairs give no row, unlike the key details, which say "Not
  // provided".
  expect(vehicleOtherDetails({ make: 'Toyota', trim: '', registration_year: 2011, repairs: null })).toEqual([
    ['Brand', 'Toyota'],
    ['Registration year', '2011'],
  ]);
});

it.each([
  [{ channel: 'C2C', relationship: 'OWNER' }, 'Personal seller (declared owner)'],
  [{ channel: 'C2C', relationship: 'AUTHORISED_REPRESENTATIVE' }, 'Selling for someone else'],
  [{ channel: 'C2C' }, 'Personal seller'],
  [{ channel: 'B2C', sellerType: 'BROKER' }, 'Vehicle broker'],
  [{ channel: 'B2C', sellerType: 'DEALER' }, 'Vehicle dealer'],
  [{ channel: 'B2C' }, 'Business seller'],
  [null, 'Seller type not confirmed'],
])('calls the seller %j "%s"', (seller, label) => expect(vehicleSellerLabel(seller)).toBe(label));

it('adds up the grave findings of all reports', () => {
  // A null report and one without findings add nothing and must not throw. The two MAJOR findings
  // come from different reports.
  const reports = [
    { findings: [{ severity: 'MAJOR' }, { severity: 'SAFETY_CRITICAL' }] },
    null,
    { findings: [{ severity: 'MAJOR' }] },
    {},
  ];
  expect(vehicleInspectionWarnings(reports)).toEqual({ major: 2, critical: 1 });
  expect(vehicleInspectionWarnings(undefined)).toEqual({ major: 0, critical: 0 });
});
