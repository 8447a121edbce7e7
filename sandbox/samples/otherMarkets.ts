// What people, restaurants and dealers offer, in the form in which clients read it.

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
    category_id: 'car-parts--brakes',
    title: 'Brake pads, never fitted',
    price: 45_000,
    photo: photoOf('car-parts--brakes'),
    condition: 'NEW',
    sponsored: false,
    seller: { name: 'Ivan Mukasa' },
  },
];

export const FOOD_TYPES = [
  { category_id: 'restaurants--rice-pilau', name: 'Rice & Pilau' },
  { category_id: 'restaurants--chicken', name: 'Chicken' },
];

export const RESTAURANTS = [
  {
    merchant_id: 'wandegeya-kitchen',
    store_slug: 'wandegeya-kitchen',
    name: 'Wandegeya Kitchen',
    ward_name: 'Wandegeya',
    open_now: true,
    open_reason: 'SCHEDULE',
    rating: 4.4,
    review_count: 31,
    sponsored: false,
    prep_minutes_estimate: 25,
    food_types: FOOD_TYPES,
    food_preview: [
      {
        merchant_product_id: 'rice-with-beef-stew',
        name: 'Rice with beef stew',
        usual_price: 12_000,
        from_price: false,
      },
      { merchant_product_id: 'fried-chicken', name: 'Fried chicken with chips', usual_price: 18_000, from_price: true },
    ],
  },
  {
    merchant_id: 'ntinda-grill',
    store_slug: 'ntinda-grill',
    name: 'Ntinda Grill',
    ward_name: 'Ntinda',
    open_now: false,
    open_reason: 'SCHEDULE',
    rating: null,
    review_count: 0,
    sponsored: false,
    prep_minutes_estimate: 35,
    food_types: FOOD_TYPES.slice(1),
    food_preview: [
      { merchant_product_id: 'half-chicken', name: 'Half a chicken', usual_price: 21_000, from_price: false },
    ],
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
