/*
 * Assembles the choices that partner forms offer, most of it once when the module loads. Category
 * rows become roots with defaults for sale, pictures and requirements. The roots keep their nested
 * rows, which are cut from the list of business categories and flattened into details for the
 * registration of a merchant. The constants build on one another, so helpers must stand before
 * `ROOTS`, and `ROOTS` before `OPTIONS`.
 */
import { CITIES, COUNTRIES, WARDS } from '../records/places';
import { NETWORK_NAMES } from '../services/money/networks';
import { categoriesBelow, picturedBy, type Row, rowsOf } from './categories';
import { pictureAddress } from './categoryPicture';

/**
 * Keys become values and keep the order in which they are written: `{ PUDO: 'Pickup point' }`
 * gives one choice with the value 'PUDO' and that label.
 */
const choices = (labels: Record<string, string>) => Object.entries(labels).map(([value, label]) => ({ value, label }));

/**
 * `rows` holds the nested categories and is for building alone: it is removed from what the forms
 * get.
 */
interface Root {
  id: string;
  name: string;
  image_url: string;
  vertical: string;
  b2c: boolean;
  b2b: boolean;
  specialistActivities?: string[];
  requirement: string;
  rows: Row[];
}

const PLAIN = 'Nothing more is needed to sell this.';

const pictureOf = (row: Row) => ({ image_url: pictureAddress(picturedBy(row)) });

/**
 * `fields` comes last so that a caller can replace any default. `market` relies on this to swap
 * the picture and turn `b2b` off, and it derives the id from the vertical: 'MOTORS' becomes
 * 'motors'.
 */
const goods = ([id, name, rows = []]: Row, fields: Partial<Root> = {}): Root => ({
  id,
  name,
  ...pictureOf([id, name, rows]),
  vertical: 'GOODS',
  b2c: true,
  b2b: true,
  requirement: PLAIN,
  rows,
  ...fields,
});

/** `picture` is the category whose picture is shown for this one. */
const market = (vertical: string, name: string, picture: string, requirement: string): Root =>
  goods([vertical.toLowerCase(), name], { vertical, b2b: false, requirement, image_url: pictureAddress(picture) });

/**
 * Roots made by `market` pass no rows, so they add no details to the catalogue.
 */
const ROOTS: Root[] = [
  ...categoriesBelow().map((row) => goods(row)),
  ...rowsOf('B2C', 'BUILD').map((row) => goods(row, { specialistActivities: ['BUILD'] })),
  goods(['pharmacy-health-wellness', 'Health', rowsOf('B2C', 'HEALTH')], {
    specialistActivities: ['HEALTH'],
    requirement: 'Medicines need the licence of the National Drug Authority.',
  }),
  market('RESTAURANT', 'Restaurants', 'restaurants', 'Marevo looks at your kitchen first.'),
  market('MOTORS', 'Vehicles', 'vehicles', 'Marevo checks who owns each vehicle.'),
  market('PROPERTY', 'Land and houses', 'property', 'Marevo checks each title.'),
  market('FARM', 'Farm produce', 'agricultural-supplies', PLAIN),
];

/** The finer categories below a root, each with the one above it. */
const detailsBelow = (root: Root, rows = root.rows, parentId = root.id): object[] =>
  rows.flatMap(([id, name, children = []]) => [
    {
      id,
      name,
      ...pictureOf([id, name, children]),
      rootId: root.id,
      parentId,
      b2c: root.b2c,
      specialistActivities: root.specialistActivities,
    },
    ...detailsBelow(root, children, id),
  ]);

/**
 * Bank stands after the mobile networks, and forms show the methods in this order.
 */
const PAYOUT_METHODS = { ...NETWORK_NAMES, BANK: 'Bank account (where enabled)' };

/**
 * One shared object for all callers, who must not change it. The destructuring in
 * `businessCategories` drops `rows` and leaves `ROOTS` itself as it is, since the details are
 * still read from there.
 */
const OPTIONS = {
  // The platform works in Uganda alone.
  countries: COUNTRIES.slice(0, 1),
  cities: CITIES.map((city) => ({ ...city, merchantSupported: city.id !== 'fort-portal' })),
  wards: WARDS,
  businessTypes: choices({
    SOLE_PROPRIETOR: 'Sole proprietor',
    PARTNERSHIP: 'Partnership',
    LIMITED_COMPANY: 'Limited company',
    COOPERATIVE: 'Cooperative',
    OTHER: 'Other',
  }),
  businessCategories: ROOTS.map(({ rows, ...root }) => root),
  payoutArrangements: choices({
    SHARED: 'One account for all places',
    PER_MERCHANT: 'Each place has its own account',
  }),
  facilityTypes: choices({ PUDO: 'Pickup point', STATION: 'Station' }),
  stationTypes: choices({
    SHOP: 'Shop',
    PHARMACY: 'Pharmacy',
    FUEL_STATION: 'Fuel station',
    MOBILE_MONEY: 'Mobile money kiosk',
    OTHER: 'Other',
  }),
  vehicleTypes: choices({ MOTORCYCLE: 'Motorcycle', TRICYCLE: 'Tricycle', VAN: 'Van', TRUCK: 'Truck', BUS: 'Bus' }),
  vehicleMakeModels: {
    MOTORCYCLE: choices({ BAJAJ_BOXER: 'Bajaj Boxer', TVS_STAR: 'TVS Star', HONDA_CB: 'Honda CB' }),
    TRICYCLE: choices({ TVS_KING: 'TVS King' }),
    VAN: choices({ TOYOTA_HIACE: 'Toyota HiAce', SUZUKI_CARRY: 'Suzuki Carry' }),
    TRUCK: choices({ ISUZU_ELF: 'Isuzu Elf', MITSUBISHI_CANTER: 'Mitsubishi Canter' }),
  },
  serviceScopes: choices({ INTRACITY: 'Deliveries in one city', INTERCITY: 'Routes between cities' }),
};

/** What the partner forms offer; the registration of a merchant needs the whole catalogue. */
export function formOptions(isMerchantRegistration = false) {
  // Other forms get the shared object itself. Registration gets a new outer object, with the
  // details worked out on each call: every category comes directly before those below it and names
  // its parent, which for the topmost ones is the root.
  if (!isMerchantRegistration) return OPTIONS;
  return {
    ...OPTIONS,
    merchantPayoutMethods: choices(PAYOUT_METHODS),
    merchantRegistrationCatalogue: {
      roots: OPTIONS.businessCategories,
      details: ROOTS.flatMap((root) => detailsBelow(root)),
    },
  };
}
