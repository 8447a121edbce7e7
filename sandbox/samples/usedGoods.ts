/*
 * Turns short rows about used goods into full `PersonalListing` records. `listingsOf` takes a row
 * apart, makes an id from the title where none is given, collects the pictures through
 * `usedPhotos`, finds the seller's pickup point in `SELLERS` and hands it all to
 * `personalListing`. The two exported list functions run this over one table each, and do so anew
 * on every call. Rows point to sellers and categories by plain text, so the type check does not
 * notice a misspelt id.
 */
import { type PersonalListing, personalListing } from '../records/personalListing';
import { goodsPhoto, pictureAddress } from './categoryPicture';

/** A person who sells own things, as buyers see them. */
export interface PersonalSeller {
  /**
   * The text that rows name as their seller and that `listingsOf` compares exactly, capitals
   * included. It has to be unique, because the search stops at the first match. It also becomes
   * part of the pickup place: 'ronald-kizza' gives 'home-of-ronald-kizza'.
   */
  id: string;
  name: string;
  /** The pickup point to which they bring what was sold. */
  stationId: string;
  /**
   * An average of 0 with a count of 0, as for Stella Auma, means that nobody has rated the seller
   * yet, not that the ratings are bad. Look at the count before showing the average.
   */
  rating: { average: number; count: number };
}

/**
 * The rows of both tables below name only sellers from this list. If one is removed or renamed
 * here, its listings are still built with the old seller id, but their `stationId` becomes
 * undefined. The order has no effect on the lookup, since the ids differ.
 */
export const SELLERS: PersonalSeller[] = [
  {
    id: 'ronald-kizza',
    name: 'Ronald Kizza',
    stationId: 'pudo-wandegeya',
    rating: { average: 4.6, count: 23 },
  },
  { id: 'prossy-namukasa', name: 'Prossy Namukasa', stationId: 'pudo-ntinda', rating: { average: 5, count: 1 } },
  { id: 'ivan-mukasa', name: 'Ivan Mukasa', stationId: 'pudo-nakasero', rating: { average: 4.2, count: 9 } },
  { id: 'stella-auma', name: 'Stella Auma', stationId: 'pudo-kabalagala', rating: { average: 0, count: 0 } },
  { id: 'moses-wandera', name: 'Moses Wandera', stationId: 'pudo-jinja', rating: { average: 4.8, count: 12 } },
  { id: 'grace-akello', name: 'Grace Akello', stationId: 'pudo-gulu', rating: { average: 3.9, count: 7 } },
];

/**
 * The order of the five parts matters more than the type check can tell: title, category and
 * seller are all strings, so two of them swapped would still compile. The labels serve readers
 * only. Categories use the ids of the used market, so 'furniture--sofas' is the same text as in
 * `USED_MARKET`.
 */
type Row = [title: string, categoryId: string, price: number, seller: string, about: About];

/**
 * The picked fields keep the names and types they have in `PersonalListing` and reach
 * `personalListing` untouched. The four fields declared below are taken out and converted first. A
 * further field added to the `Pick` therefore needs no change in `listingsOf`, while one that
 * needs converting must also be named in its parameter list, or it is passed on as it is. A picked
 * field that a row leaves out is not passed at all.
 */
interface About
  extends Partial<
    Pick<PersonalListing, 'alsoCalled' | 'condition' | 'conditionNote' | 'facts' | 'sellerPaysDelivery'>
  > {
  /**
   * Keeps the listing's id fixed when the title changes. Without it the id is made from the title:
   * 'Sofa for three, brown' would become 'sofa-for-three-brown', and a new wording would give a
   * new id. The ids of the pictures follow from it as well. Give one to any goods that are named
   * by id elsewhere.
   */
  id?: string;
  /**
   * Becomes the `description` of the listing. It is the one field here that a row cannot leave
   * out, so even the plainest row ends with an object.
   */
  says: string;
  /** More pictures, each named by its category or goods. */
  photos?: string[];
  /** Kilograms, length, width and height. With them, an agent may fetch it at the seller's place. */
  packed?: [number, number, number, number];
}

/**
 * Listings come out in the order of these rows, so newer goods belong at the top. Titles without
 * an `id` must differ in more than punctuation or capitals: 'Phone, 32 GB' and 'Phone 32 gb' would
 * both get the id 'phone-32-gb'. `alsoCalled` holds other words or spellings for the same thing,
 * separated by spaces, such as '4x6 matras' for a mattress whose title says '4 by 6'.
 */
const GOODS: Row[] = [
  [
    'Android phone, 64 GB, one year old',
    'smartphones--android-smartphones',
    240_000,
    'ronald-kizza',
    {
      id: 'used-phone',
      facts: { accounts_removed: 'YES', storage: '64 GB' },
      says: 'Dual SIM, 64 GB, bought new in Kampala last year. The battery lasts a full day. Comes with its charger and a cover.',
      conditionNote: 'Small scratch on the back.',
      photos: ['tembo-black', 'chargers-and-cables--wall-chargers'],
      packed: [0.6, 20, 12, 8],
    },
  ],
  [
    'Sofa for three, brown',
    'furniture--sofas',
    380_000,
    'prossy-namukasa',
    {
      id: 'used-sofa',
      alsoCalled: 'set',
      says: 'Hardwood frame and firm cushions. The covers come off for washing. We are moving to a smaller house.',
      photos: ['brown-sofa-measured'],
      packed: [48, 200, 90, 85],
    },
  ],
  [
    'Phone with radio and torch',
    'mobile-phones-accessories--feature-phones',
    35_000,
    'stella-auma',
    { says: 'Good for calls and mobile money. The battery stays for four days.' },
  ],
  [
    'Smartphone, 128 GB, screen replaced',
    'smartphones--android-smartphones',
    310_000,
    'ivan-mukasa',
    {
      condition: 'REFURBISHED',
      facts: { accounts_removed: 'YES', storage: '128 GB' },
      says: 'The screen was changed in a repair shop on Kampala Road. The receipt of the repair is in the box.',
      sellerPaysDelivery: true,
    },
  ],
  [
    'Phone, 32 GB, for parts or repair',
    'smartphones--android-smartphones',
    60_000,
    'moses-wandera',
    {
      facts: { accounts_removed: 'YES', storage: '32 GB' },
      says: 'It fell into water and does not charge. The screen and the camera are fine.',
      conditionNote: 'Not charging.',
    },
  ],
  [
    'iPhone, 64 GB, with box',
    'smartphones--iphones',
    720_000,
    'ronald-kizza',
    {
      alsoCalled: 'phone',
      facts: { accounts_removed: 'YES', storage: '64 GB' },
      says: 'No account lock, battery health 86 %. You may check it at the pickup point before you take it.',
    },
  ],
  [
    'Tablet for school, 10 inches',
    'tablets--android-tablets',
    265_000,
    'prossy-namukasa',
    {
      condition: 'OPEN_BOX',
      facts: { accounts_removed: 'YES' },
      says: 'A gift that our daughter did not need. Opened once, all parts are in the box.',
    },
  ],
  [
    'Power bank, 20,000 mAh',
    'mobile-phones-accessories--power-banks',
    45_000,
    'grace-akello',
    { condition: 'NEW', says: 'Never used. Charges a phone four times.' },
  ],
  [
    'Laptop for students, 8 GB memory',
    'laptops--student-laptops',
    650_000,
    'ivan-mukasa',
    {
      facts: { accounts_removed: 'YES' },
      says: '256 GB disk and a new keyboard. I used it for three years at Makerere. The battery lasts three hours.',
      photos: ['laptops--laptop-bags-and-chargers'],
      packed: [2.4, 40, 30, 8],
    },
  ],
  [
    'Business laptop, 14 inches',
    'laptops--business-laptops',
    1_150_000,
    'stella-auma',
    {
      condition: 'REFURBISHED',
      facts: { accounts_removed: 'YES' },
      says: 'From an office in Kololo that closed. Cleaned and with a new battery.',
    },
  ],
  [
    'Printer with scanner',
    'printers-scanners-ink--printers',
    180_000,
    'moses-wandera',
    { says: 'Prints in black and in colour. The black ink is almost full, the colours are empty.' },
  ],
  [
    'Television, 32 inches',
    'televisions--smart-tvs',
    420_000,
    'prossy-namukasa',
    {
      alsoCalled: 'tv',
      says: 'Clear picture and good sound. Remote control, stand and wall holder are included.',
      photos: ['television-measured', 'television-wall-holder'],
      packed: [6.5, 85, 55, 15],
    },
  ],
  [
    'Home theatre with five speakers',
    'audio-and-speakers--home-theatres',
    230_000,
    'ivan-mukasa',
    { says: 'Strong sound for a living room or a small shop. One speaker cable is new.' },
  ],
  [
    'Radio with solar panel',
    'electronics--radios',
    55_000,
    'grace-akello',
    { says: 'Plays the whole day in the garden, no batteries needed.' },
  ],
  [
    'Fridge with one door, 90 litres',
    'refrigerators-and-freezers--single-door-refrigerators',
    390_000,
    'ronald-kizza',
    { says: 'Cools well and uses little power. New rubber on the door.', conditionNote: 'One shelf is missing.' },
  ],
  [
    'Gas cooker with four burners',
    'cookers-and-ovens--gas-cookers',
    480_000,
    'stella-auma',
    { says: 'All burners and the oven work. The cylinder is not part of the sale.' },
  ],
  [
    'Sewing machine with table',
    'home-appliances--sewing-machines',
    350_000,
    'moses-wandera',
    { says: 'Pedal machine of my mother, a tailor in Jinja. Serviced in March, sews thick cloth too.' },
  ],
  [
    'Double bed, 5 by 6',
    'beds--double-beds',
    320_000,
    'prossy-namukasa',
    { alsoCalled: '5x6', says: 'Mahogany, without the mattress. It comes apart for transport.' },
  ],
  [
    'Double-decker bed for children',
    'beds--double-decker-beds',
    280_000,
    'grace-akello',
    { says: 'Metal frame with a ladder. Our boys are in boarding school now.' },
  ],
  [
    'Mattress, 4 by 6, high density',
    'furniture--mattresses',
    95_000,
    'ivan-mukasa',
    { alsoCalled: '4x6 matras', says: 'Used in the guest room a few times. Always covered.' },
  ],
  [
    'Dining table with six chairs',
    'dining-tables-and-chairs--dining-sets',
    750_000,
    'ronald-kizza',
    { says: 'Solid wood, made in Ntinda. The seats got new cloth this year.' },
  ],
  [
    "Men's suit, dark blue, size 52",
    'mens-clothing--suits',
    120_000,
    'stella-auma',
    { says: 'Worn at two weddings and dry-cleaned. Jacket, trousers and waistcoat.' },
  ],
  [
    'Kanzu with embroidery',
    'mens-clothing--kanzus',
    45_000,
    'moses-wandera',
    { condition: 'NEW', says: 'Too long for me, never worn. For a height of about 185 cm.' },
  ],
  [
    'Gomesi, green and gold',
    'womens-clothing--gomesis',
    85_000,
    'grace-akello',
    { says: 'Worn once at an introduction. The sash belongs to it.', photos: ['fashion-clothing--traditional-wear'] },
  ],
  [
    'Wedding changing dress, size 14',
    'womens-clothing--dresses-and-gowns',
    250_000,
    'prossy-namukasa',
    { says: 'Cream satin with lace sleeves. Cleaned and kept in a bag.' },
  ],
  [
    'School uniform, three sets',
    'childrens-clothing--school-uniforms',
    40_000,
    'ronald-kizza',
    { says: 'For a girl of about ten years: three shirts, two skirts and a sweater.' },
  ],
  [
    'Black leather shoes, size 43',
    'mens-shoes--formal-shoes',
    65_000,
    'ivan-mukasa',
    { says: 'New soles from a shoemaker in Wandegeya.' },
  ],
  [
    'Shoulder bag, brown leather',
    'handbags--shoulder-bags',
    55_000,
    'stella-auma',
    { condition: 'OPEN_BOX', says: 'Made in Kampala. I carried it for one day and prefer a smaller one.' },
  ],
  [
    'Pram with rain cover',
    'prams-and-carriers--prams-and-strollers',
    170_000,
    'prossy-namukasa',
    { says: 'Folds flat and fits into a small car. All four wheels turn easily.' },
  ],
  [
    'Baby cot with mosquito net',
    'cots-and-bedding--baby-cots',
    150_000,
    'moses-wandera',
    { says: 'Wooden cot for a child up to three years. The net is new.' },
  ],
  [
    'Mountain bike, 21 gears',
    'bicycles--mountain-bikes',
    290_000,
    'grace-akello',
    {
      alsoCalled: 'bicycle bycicle push',
      says: 'New tyres and brakes. I ride it to work in Gulu every day until it is sold.',
      packed: [15, 175, 60, 100],
    },
  ],
  [
    'Physics and chemistry books, S.3 and S.4',
    'school-books--secondary-school-books',
    30_000,
    'ivan-mukasa',
    { says: 'Four books of the new curriculum. A few notes in pencil.' },
  ],
  [
    'Brake pads, never fitted',
    'car-parts--brakes-and-suspension',
    45_000,
    'ivan-mukasa',
    {
      id: 'used-brake-pads',
      condition: 'NEW',
      says: 'I bought the wrong size for my car. Still in the bag of the shop.',
      conditionNote: 'No faults I know of',
      facts: {
        vehicle_make: 'Toyota',
        model: 'Premio',
        year: '2004',
        part_number: 'D2118-02',
        part_source: 'Original',
      },
      packed: [1.8, 20, 15, 8],
    },
  ],
  [
    'Side mirror, left',
    'car-parts--body-parts-and-mirrors',
    70_000,
    'ronald-kizza',
    {
      says: 'Taken from my old car. The glass is whole and the motor turns.',
      facts: { vehicle_make: 'Toyota', model: 'Corolla', year: '2008' },
    },
  ],
  [
    'Alternator, tested',
    'car-parts--electrical-and-lighting',
    160_000,
    'moses-wandera',
    {
      condition: 'REFURBISHED',
      says: 'New brushes and bearing. Tested at a garage in Jinja, gives 13.9 volts.',
      facts: { vehicle_make: 'Subaru', model: 'Forester', part_number: '23700-AA52' },
    },
  ],
  [
    'Car tyres, set of two',
    'tyres-tubes--car-tyres',
    180_000,
    'stella-auma',
    {
      says: 'Driven for one year, more than half of the profile is left.',
      photos: ['tyres-tubes--rims'],
      facts: { part_size: '195/65 R15' },
    },
  ],
  [
    'Boda-boda seat, black',
    'motorcycle-boda-boda-parts--body-parts-and-seats',
    50_000,
    'grace-akello',
    { says: 'Long seat for two passengers with new foam.', facts: { vehicle_make: 'Bajaj', model: 'Boxer 100' } },
  ],
  [
    'Chain and sprocket set',
    'motorcycle-boda-boda-parts--chains-sprockets-and-gears',
    38_000,
    'ivan-mukasa',
    {
      condition: 'NEW',
      says: 'Bought two and needed one. All parts are in the packet.',
      facts: { vehicle_make: 'Bajaj', model: 'Boxer 100', part_number: 'CS-428' },
    },
  ],
  [
    'Motorcycle helmet, size L',
    'motorcycle-accessories-helmets--helmets',
    60_000,
    'prossy-namukasa',
    {
      condition: 'OPEN_BOX',
      says: 'Tried on at home and too large. The visor has its film on.',
      facts: { part_size: 'L' },
    },
  ],
  [
    'Engine oil, 4 litres, sealed',
    'oils-lubricants--engine-oil',
    75_000,
    'ronald-kizza',
    {
      condition: 'NEW',
      says: 'Left over after I sold the car. Never opened.',
      facts: { part_specification: '15W-40' },
    },
  ],
  [
    'Electric kettle, 1.7 litres',
    'home-appliances--kettles-and-flasks',
    25_000,
    'prossy-namukasa',
    { says: 'Boils in four minutes and switches itself off. We got a second one as a gift.' },
  ],
  [
    'Standing fan, three speeds',
    'home-appliances--fans',
    60_000,
    'ronald-kizza',
    { says: 'Quiet enough for a bedroom. It turns from side to side.', alsoCalled: 'stand' },
  ],
  [
    'Desk with two drawers',
    'office-furniture--office-desks',
    140_000,
    'stella-auma',
    { says: 'From the same office in Kololo. One drawer has a lock with its key.' },
  ],
  [
    'Drill with 12 bits',
    'tools-equipment--power-tools',
    110_000,
    'moses-wandera',
    { says: 'For wood, metal and walls. I used it to build my house in Jinja.' },
  ],
  [
    'Generator, 2.5 kVA',
    'solar-backup-power--generators',
    650_000,
    'grace-akello',
    { says: 'Starts at the first pull and runs a small shop for six hours on one tank.' },
  ],
];

/** One more for each category that has nothing above. */
const RARE_GOODS: Row[] = [
  [
    'Toolbox with 24 hand tools',
    'tools-equipment--hand-tools',
    85_000,
    'ronald-kizza',
    { says: 'Hammer, pliers, spanners and screwdrivers. Only the smallest spanner is missing.' },
  ],
  [
    'Aluminium ladder, 3 metres',
    'tools-equipment--ladders-and-scaffolding',
    160_000,
    'moses-wandera',
    { says: 'Light enough for one person. The rubber feet are new.' },
  ],
  [
    'Welding machine, 200 amperes',
    'industrial-tools-and-machinery--welding-equipment',
    380_000,
    'ivan-mukasa',
    { says: 'I made gates and windows with it. The mask and both cables belong to it.' },
  ],
  [
    'Air compressor, 24 litres',
    'industrial-tools-and-machinery--compressors-and-pumps',
    350_000,
    'grace-akello',
    { says: 'Fills a car tyre in two minutes. From my garage in Gulu, which got a larger one.' },
  ],
  [
    'Bicycle seat and pedals',
    'automotive-motorcycle--bicycle-parts',
    25_000,
    'stella-auma',
    {
      says: 'From a bicycle whose frame broke. The seat has no cracks.',
      facts: { vehicle_make: 'Hero', model: 'Jet' },
    },
  ],
  [
    'Saucepan with lid',
    'home-kitchen',
    20_000,
    'prossy-namukasa',
    { says: 'Holds food for ten people. We cook for fewer now that the children have left.' },
  ],
  [
    'Teddy bear',
    'toys-games',
    15_000,
    'stella-auma',
    { says: 'Washed and without holes. Our daughter has grown out of it.' },
  ],
  [
    'Electric guitar',
    'musical-instruments',
    420_000,
    'ivan-mukasa',
    { says: 'Played in our church band for two years. The strings are new.' },
  ],
  [
    'Hand hoe',
    'garden-and-outdoor',
    12_000,
    'moses-wandera',
    { says: 'The handle is new and the blade is sharp. We have sold our garden.' },
  ],
];

/**
 * Lower case has to come first, because the pattern keeps only a to z and digits and would turn
 * capitals into dashes. Each run of other characters becomes one dash: 'Generator, 2.5 kVA' gives
 * 'generator-2-5-kva', and "Men's suit" gives 'men-s-suit'. Dashes at the ends are not cut off. A
 * text that is already in this form comes back unchanged, so `usedPhotos` can take a finished id
 * as its name.
 */
const slug = (title: string) => title.toLowerCase().replace(/[^a-z0-9]+/g, '-');

/** Drawn pictures stand in for photos. The first one shows the thing itself. */
export const usedPhotos = (name: string, categories: string[]): PersonalListing['photos'] =>
  categories.map((category, index) => ({
    photo_id: `${slug(name)}-${index + 1}`,
    url: index === 0 ? goodsPhoto(slug(name), category) : pictureAddress(category),
  }));

/**
 * The default for `id` can use `title` because the parts of the tuple are bound from left to
 * right. `about` collects what is not named before it, so `says`, `photos` and `packed` never
 * reach the listing in their raw form. For example, 'Phone with radio and torch' has only `says`:
 * its id becomes 'phone-with-radio-and-torch', its one picture is drawn for its category, its
 * station is 'pudo-kabalagala', and both `packed` and `pickupPlaceId` are null.
 */
const listingsOf = (rows: Row[]): PersonalListing[] =>
  rows.map(([title, categoryId, price, sellerId, { id = slug(title), says, photos = [], packed, ...about }]) => {
    // The measures become text: [0.6, 20, 12, 8] turns into '0.6', '20', '12' and '8'. Without
    // `packed` the empty array leaves all four undefined, and the check below then gives null.
    // Since they are text by then, a measure of 0 would be '0', which counts as present; the check
    // looks for missing values, not for zeros.
    const [weightKg, lengthCm, widthCm, heightCm] = (packed ?? []).map(String);
    // The category goes first in the list of pictures, because `usedPhotos` draws the goods
    // themselves only at index 0. The phone with the id 'used-phone' thus gets 'used-phone-1' for
    // its category and 'used-phone-2' and 'used-phone-3' for its two further pictures. `packed`
    // and `pickupPlaceId` depend on the same field of the row, so goods that an agent may fetch
    // have both measures and a place. `about` is spread last, so its fields would win over equal
    // names above.
    return personalListing({
      id,
      sellerId,
      title,
      categoryId,
      price,
      description: says,
      photos: usedPhotos(id, [categoryId, ...photos]),
      stationId: SELLERS.find((seller) => seller.id === sellerId)?.stationId,
      packed: weightKg && lengthCm && widthCm && heightCm ? { weightKg, lengthCm, widthCm, heightCm } : null,
      pickupPlaceId: packed ? `home-of-${sellerId}` : null,
      ...about,
    });
  });

/** What people sell, newest first. */
export const sampleListings = () => listingsOf(GOODS);

/**
 * Kept apart from `sampleListings`, so a caller decides whether categories such as 'toys-games' or
 * 'musical-instruments' have something in them or stay empty. Both functions make ids in the same
 * way, so a title added to one table should not repeat one of the other if the lists are used
 * together. 'Teddy bear', for one, becomes 'teddy-bear' with the station of Stella Auma.
 */
export const rareListings = () => listingsOf(RARE_GOODS);
