/*
 * Checks that value is lost by whole months only, never below zero months and never beyond the
 * life of the thing.
 */
import { businessAsset } from '../../records/businessAsset';
import { depreciation } from './depreciation';

/**
 * (1200000 - 240000) / 48 makes 20000 a month. Bought on the 31st, it completes its second month
 * only on 31 March.
 */
const FREEZER = { name: 'Freezer', cost: '1200000.00', residual: '240000.00', life: 48, acquiredOn: '2024-01-31' };

it.each([
  ['before it is used', '2023-12-01', { book: '1200000.00', lost: '0.00' }],
  ['a day before the month is over', '2024-03-30', { book: '1180000.00', lost: '20000.00' }],
  ['on its last day', '2024-03-31', { book: '1160000.00', lost: '40000.00' }],
  ['after its life', '2030-01-01', { book: '240000.00', lost: '960000.00' }],
])('a thing loses value by whole months: %s', (_, today, value) => {
  expect(depreciation(businessAsset('', FREEZER).asset, today)).toEqual(value);
});
