/** Something that a buyer chooses. */
export interface Choice {
  /**
   * Distinct only within one product: the phone and the birthday cake each have a choice called
   * `extras`, with different values.
   */
  key: string;
  label: string;
  /**
   * Decides which of the fields below make sense. The `CHOICE` and `MULTI` entries here list
   * `values`; the one `TEXT` entry, the words on the cake, has no values but a `max_length`.
   */
  type: 'TEXT' | 'MULTI' | 'CHOICE';
  /**
   * Set for colour, size and taste. Extras and words leave it out, and the missing value counts as
   * false in a condition.
   */
  required?: boolean;
  /**
   * The order matters as soon as there are `prices`, because the two lists are matched by
   * position.
   */
  values?: string[];
  /**
   * Stands beside `values`, with one price for each, so add or remove entries in both. The prices
   * come on top of the offer, which is why the smallest cake has 0: a cake at 65,000 for 15 people
   * (25,000), in chocolate (5,000) and with candles (2,000) comes to 97,000. Colour has no list at
   * all, as no colour costs more.
   */
  prices?: number[];
  min_select?: number;
  /**
   * Should not exceed the number of `values`. The phone's extras allow 2 of 2; the cake's extras
   * state no limit.
   */
  max_select?: number;
  max_length?: number;
}

/** What shops state about a product. */
export interface GoodsFacts {
  brand?: string;
  description?: string;
  /**
   * The `key` ties a fact to `HEALTH_QUESTIONS`, not the label: `pack_size` reads "In the pack"
   * here and "Amount in the pack" there. Cement shows the same, with the label "Strength" under
   * the key `grade`, which is none of the health keys.
   */
  specifications?: { key: string; label: string; value: string }[];
  included?: string[];
  /** New when missing. */
  condition?: { value: string; label: string; definition: string };
  /**
   * Only the object as a whole may be missing; once it is given, the compiler demands all four
   * texts.
   */
  refurbished?: { provider: string; details: string; functional_condition: string; cosmetic_condition: string };
  /** How well a used thing has kept. */
  grade?: { label: string; notes: string };
  /** `by` names who gives the warranty, if it isn't the shop. */
  warranty?: { months: number; covers: string; by?: string };
  /** The shop's own number for it. */
  sku?: string;
  /**
   * The name of the country as people read it, such as "China", not a code.
   */
  madeIn?: string;
  /** The shop's photos, each named by the category or the goods whose picture stands in for it. */
  photos?: string[];
  /** Clients tell the customer to check the pack of a medicine before ordering. */
  isMedicine?: boolean;
  /** How a spare part is told from others. */
  part?: { mode: 'VEHICLE' | 'SIZE' | 'SPECIFICATION'; primary: string[]; facts: Record<string, string> };
  /**
   * What these cost stands only here, not in the price rows: the Android phone remains at 465,000
   * there, and with both extras it comes to 500,000.
   */
  options?: Choice[];
}

/** By product. Of all other goods, shops state only that they are new. */
export const GOODS_FACTS: Record<string, GoodsFacts> = {
  'super-rice-5-kg': {
    brand: 'Super',
    description: 'Long grain rice from Eastern Uganda, cleaned and free of stones.',
    specifications: [{ key: 'weight', label: 'Weight', value: '5 kg' }],
    included: ['One bag of rice'],
    photos: ['super-rice-5-kg', 'food--grains-flour-cereals', 'restaurants--rice-pilau'],
  },
  'android-phone-128-gb': {
    description: 'Dual SIM, with a battery for two days.',
    specifications: [
      { key: 'storage', label: 'Storage', value: '128 GB' },
      { key: 'screen', label: 'Screen', value: '6.5 inches' },
    ],
    included: ['Phone', 'Charger', 'Cable'],
    warranty: { months: 12, covers: 'Faults of the phone and its battery' },
    sku: 'KPC-A128',
    madeIn: 'China',
    photos: ['android-phone-128-gb', 'mobile-phones-accessories--chargers-and-cables'],
    options: [
      { key: 'colour', label: 'Colour', type: 'CHOICE', required: true, values: ['Black', 'Blue'] },
      {
        key: 'extras',
        label: 'Extras',
        type: 'MULTI',
        values: ['Screen cover', 'Case'],
        prices: [15_000, 20_000],
        max_select: 2,
      },
    ],
  },
  'birthday-cake': {
    description: 'Baked on the day on which you get it.',
    options: [
      {
        key: 'size',
        label: 'Size',
        type: 'CHOICE',
        required: true,
        values: ['For 8 people', 'For 15 people', 'For 30 people'],
        prices: [0, 25_000, 70_000],
      },
      {
        key: 'taste',
        label: 'Taste',
        type: 'CHOICE',
        required: true,
        values: ['Vanilla', 'Chocolate'],
        prices: [0, 5_000],
      },
      { key: 'extras', label: 'Extras', type: 'MULTI', values: ['Candles', 'Sugar flowers'], prices: [2_000, 15_000] },
      { key: 'words', label: 'Words on the cake', type: 'TEXT', max_length: 30 },
    ],
  },
  'kirabo-plus-128-gb': {
    description: 'A large screen, and a battery for two days.',
    included: ['Phone', 'Charger', 'Cable'],
    warranty: { months: 12, covers: 'Faults of the phone and its battery' },
    sku: 'KPC-KP128',
  },
  'ibuprofen-400-mg-for-adults-100-tablets': {
    isMedicine: true,
    specifications: [
      { key: 'strength', label: 'Strength', value: '400 mg' },
      { key: 'pack_size', label: 'In the pack', value: '100 tablets' },
      { key: 'age_group', label: 'Age', value: 'Adults' },
    ],
  },
  'ibuprofen-100-mg-for-children-10-tablets': {
    isMedicine: true,
    specifications: [
      { key: 'strength', label: 'Strength', value: '100 mg' },
      { key: 'pack_size', label: 'In the pack', value: '10 tablets' },
      { key: 'age_group', label: 'Age', value: 'Children from 6 years' },
    ],
  },
  'paracetamol-syrup-for-children-60-ml': {
    isMedicine: true,
    specifications: [
      { key: 'strength', label: 'Strength', value: '120 mg in 5 ml' },
      { key: 'pack_size', label: 'In the pack', value: 'A bottle of 60 ml' },
      { key: 'age_group', label: 'Age', value: 'Children up to 6 years' },
    ],
  },
  'cough-syrup-100-ml': {
    isMedicine: true,
    specifications: [{ key: 'pack_size', label: 'In the pack', value: 'A bottle of 100 ml' }],
  },
  'amoxicillin-15-capsules': {
    isMedicine: true,
    specifications: [
      { key: 'kind', label: 'Kind', value: 'Prescription medicine' },
      { key: 'strength', label: 'Strength', value: '500 mg' },
      { key: 'pack_size', label: 'In the pack', value: '15 capsules' },
    ],
  },
  'malaria-tablets-24-pieces': {
    isMedicine: true,
    specifications: [
      { key: 'kind', label: 'Kind', value: 'Prescription medicine' },
      { key: 'strength', label: 'Strength', value: '20 mg and 120 mg' },
      { key: 'pack_size', label: 'In the pack', value: '24 tablets' },
      { key: 'age_group', label: 'Age', value: 'Adults' },
    ],
  },
  'antiseptic-liquid-250-ml': {
    isMedicine: true,
    specifications: [{ key: 'pack_size', label: 'In the pack', value: 'A bottle of 250 ml' }],
  },
  'cement-50-kg': {
    brand: 'Tororo',
    description: 'For walls, floors and plaster.',
    specifications: [{ key: 'grade', label: 'Strength', value: '32.5' }],
  },
  'paracetamol-20-tablets': {
    isMedicine: true,
    specifications: [
      { key: 'strength', label: 'Strength', value: '500 mg' },
      { key: 'pack_size', label: 'In the pack', value: '20 tablets' },
    ],
  },
  'rehydration-salts-5-sachets': {
    isMedicine: true,
    specifications: [{ key: 'pack_size', label: 'In the pack', value: '5 sachets' }],
  },
  'front-brake-pads-for-saloon-cars': {
    description: 'A set of four pads for the front wheels.',
    part: {
      mode: 'VEHICLE',
      primary: ['part_number', 'model'],
      facts: { vehicle_make: 'Toyota', model: 'Corolla', year: '2008', part_number: 'D2118-02' },
    },
  },
};

/** The facts that matter for a health product, in the order of their weight. */
export const HEALTH_QUESTIONS = [
  { key: 'kind', label: 'Kind' },
  { key: 'strength', label: 'Strength' },
  { key: 'pack_size', label: 'Amount in the pack' },
  { key: 'age_group', label: 'For' },
];
