// Vehicles and property that people and dealers offer, in the form in which clients read it.

const listed = { state: 'LIVE', negotiable: true, sponsored: false, media: [], seller: { channel: 'C2C' } };

/**
 * The shared fields come first in each entry, and the spread is shallow, so all four entries hold
 * the same `media` array and `seller` object: changing one in place changes it for all. Prices are
 * strings of digits. A MOTORS entry carries `vehicle`, a PROPERTY entry `property`. `area_sqm` has
 * to agree with `area`: a decimal is a hundredth of an acre, about 40.47 square metres, so 12.5
 * decimals give 506 and 25 give 1012.
 */
export const ASSETS = [
  {
    ...listed,
    listingId: 'saloon-2012',
    vertical: 'MOTORS',
    kind: 'CAR',
    title: 'Saloon car, 2012',
    askingPrice: '24500000',
    town: 'Kampala',
    district: 'Kampala',
    vehicle: { model_year: 2012, mileage: 118_000, mileage_unit: 'KM', transmission: 'AUTOMATIC', fuel_type: 'PETROL' },
  },
  {
    ...listed,
    listingId: 'boda-2021',
    vertical: 'MOTORS',
    kind: 'MOTORCYCLE',
    title: 'Motorcycle, 2021',
    askingPrice: '4200000',
    town: 'Jinja',
    district: 'Jinja',
    vehicle: { model_year: 2021, mileage: 21_000, mileage_unit: 'KM', transmission: 'MANUAL', fuel_type: 'PETROL' },
  },
  {
    ...listed,
    listingId: 'house-ntinda',
    vertical: 'PROPERTY',
    kind: 'HOUSE',
    title: 'House with three bedrooms in Ntinda',
    askingPrice: '310000000',
    town: 'Ntinda',
    district: 'Kampala',
    property: { area: 12.5, area_unit: 'DECIMAL', area_sqm: 506, bedrooms: 3, bathrooms: 2, tenure: 'MAILO' },
  },
  {
    ...listed,
    listingId: 'plot-mukono',
    vertical: 'PROPERTY',
    kind: 'LAND',
    title: 'Plot of land near Mukono town',
    askingPrice: '45000000',
    town: 'Mukono',
    district: 'Mukono',
    property: { area: 25, area_unit: 'DECIMAL', area_sqm: 1012, tenure: 'FREEHOLD' },
  },
];
