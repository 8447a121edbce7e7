// What people and dealers offer, in the form in which clients read it.

const photoOf = (categoryId: string) => `/category-images/nodes/${categoryId}.webp`;

export const USED_ITEMS = [
  {
    listing_id: 'used-phone',
    presentation: 'MARKET',
    category_id: 'smartphones--android-smartphones',
    title: 'Android phone, 64 GB, one year old',
    price: 240_000,
    photo: photoOf('smartphones--android-smartphones'),
    condition: 'USED',
    sponsored: false,
    seller: { name: 'Ronald Kizza' },
  },
  {
    listing_id: 'used-sofa',
    presentation: 'MARKET',
    category_id: 'furniture--sofas',
    title: 'Sofa for three, brown',
    price: 380_000,
    photo: photoOf('furniture--sofas'),
    condition: 'USED',
    sponsored: false,
    seller: { name: 'Prossy Namukasa' },
  },
  {
    listing_id: 'used-brake-pads',
    presentation: 'MOTORS',
    category_id: 'car-parts--brakes-and-suspension',
    title: 'Brake pads, never fitted',
    price: 45_000,
    photo: photoOf('car-parts--brakes-and-suspension'),
    condition: 'NEW',
    sponsored: false,
    seller: { name: 'Ivan Mukasa' },
  },
];

const listed = { state: 'LIVE', negotiable: true, sponsored: false, media: [], seller: { channel: 'C2C' } };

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
