/*
 * Defines the shape of restaurants and dishes and supplies five sample restaurants with their
 * menus. A menu maps the heading of a section to its dishes, and a dish can carry choices that the
 * customer makes when ordering. The choices used more than once are built by size() or kept as
 * constants, and dishes either share them or spread them to change a part. The samples cover the
 * different states: open, by hours, closed by hand, and away for the first days.
 */
import { idOf } from '../records/idOf';
import type { Choice } from './goodsFacts';

/**
 * A dish has no link to its restaurant; it belongs to the one whose menu holds it.
 */
export interface Dish {
  /**
   * Does not contain the id of the restaurant. No id occurs twice across the sample menus.
   */
  id: string;
  name: string;
  /** Other words by which people ask for it. */
  alsoCalled?: string;
  /**
   * The kind of food, written like the category_id values in FOOD_TYPES. It is independent of the
   * menu section: "Local food" at Wandegeya Kitchen holds dishes of three categories.
   */
  categoryId: string;
  /**
   * The price before choices. The prices of the chosen options come on top: pineapple juice at
   * 1_000 in a small cup for 1_500 makes 2_500.
   */
  price: number;
  description?: string;
  /** How much one meal is. */
  portion?: string;
  /**
   * For reading only, and not the source of the allergens: the rolex lists chapati here and wheat
   * there.
   */
  ingredients?: string[];
  /**
   * A missing list means that nothing is stated, which is not the same as a dish without
   * allergens.
   */
  allergens?: string[];
  /**
   * The choices in the order in which they are listed. A dish without them is ordered as it
   * stands.
   */
  options?: Choice[];
  /**
   * The dish stays on the menu with its price and choices, as the tilapia does, and is marked
   * instead of removed.
   */
  soldOut?: boolean;
}

/**
 * The state has to be read before the hours, which matter for "byHours". Closing can be a smaller
 * number than opening when it falls after midnight: [1080, 120] is 18:00 to 02:00 the next day. A
 * closing time of 1440 is midnight at the end of the day. awayDays stands beside the state and
 * does not change it: Kisenyi Fish House is "byHours" and away for 10 days.
 */
export interface Restaurant {
  id: string;
  name: string;
  /**
   * Made from the name of the ward with idOf(), so the spelling there must match the one used for
   * the ward itself.
   */
  wardId: string;
  description: string;
  /** "open" at any time, so that food can always be tried; "closedByHand": the cook needs a rest, whatever the hours say. */
  state: 'open' | 'byHours' | 'closedByHand';
  /**
   * Null when nobody has rated yet, as with Ntinda Grill and its 0 reviews. Treating null as 0
   * would make a new restaurant look like the worst one.
   */
  rating: number | null;
  /**
   * Just the number of reviews; their texts are not part of this record.
   */
  reviews: number;
  /**
   * Independent of the state: the sponsored tea house is closed by hand.
   */
  sponsored?: boolean;
  /** Minutes to prepare an order. */
  preparation: number;
  /** For how many days from the start of the world it takes no orders. */
  awayDays?: number;
  /** Minutes after midnight. */
  hours: [opens: number, closes: number];
  /** Dishes by section. */
  menu: Record<string, Dish[]>;
}

/**
 * Match these by id and not by name, because the two differ: the id ending in grills-roast-muchomo
 * is shown as "Beef, Goat & BBQ". The names are not the headings of menu sections either.
 */
export const FOOD_TYPES = [
  { category_id: 'restaurants--local-dishes', name: 'Local Food' },
  { category_id: 'restaurants--rolex-street-food', name: 'Rolex & Chapati' },
  { category_id: 'restaurants--rice-pilau', name: 'Rice & Pilau' },
  { category_id: 'restaurants--chicken', name: 'Chicken' },
  { category_id: 'restaurants--grills-roast-muchomo', name: 'Beef, Goat & BBQ' },
  { category_id: 'restaurants--fish-seafood', name: 'Fish & Seafood' },
  { category_id: 'restaurants--juices-smoothies', name: 'Drinks & Beverages' },
  { category_id: 'restaurants--tea-coffee', name: 'Tea & Coffee' },
];

/**
 * Values and prices belong together by position, so with size(3_000) Regular adds 0 and Large adds
 * 3_000. A dish that spreads this and sets its own values must set prices of the same length too,
 * as pineapple juice does with three cups and three prices.
 */
const size = (large: number): Choice => ({
  key: 'size',
  label: 'Size',
  type: 'CHOICE',
  required: true,
  values: ['Regular', 'Large'],
  prices: [0, large],
});

/**
 * Nothing has to be chosen, as there is neither required nor min_select. With at most two, the
 * dearest pair is avocado and cheese, 3_500 on top: a rolex at 5_000 then comes to 8_500.
 */
const extras: Choice = {
  key: 'extras',
  label: 'Extras',
  type: 'MULTI',
  values: ['Egg', 'Avocado', 'Cheese'],
  prices: [1_000, 1_500, 2_000],
  max_select: 2,
};

/**
 * At least one and at most three must be chosen. There is no list of prices, so the sides are part
 * of the price of the dish.
 */
const sides: Choice = {
  key: 'sides',
  label: 'Food with it',
  type: 'MULTI',
  values: ['Matooke', 'Posho', 'Rice', 'Sweet potatoes', 'Cassava'],
  min_select: 1,
  max_select: 3,
};

/**
 * Free text, so it has a limit on length in place of values and prices.
 */
const note: Choice = { key: 'note', label: 'Note for the kitchen', type: 'TEXT', max_length: 80 };

/** The restaurants of a new world. */
export const sampleRestaurants = (): Restaurant[] => [
  {
    id: 'wandegeya-kitchen',
    name: 'Wandegeya Kitchen',
    wardId: idOf('wandegeya'),
    description: 'Home cooking from all regions of Uganda, steamed in banana leaves every morning.',
    state: 'open',
    rating: 4.4,
    reviews: 31,
    preparation: 25,
    hours: [480, 1320],
    menu: {
      'Local food': [
        {
          id: 'rice-with-beef-stew',
          name: 'Rice with beef stew',
          categoryId: 'restaurants--rice-pilau',
          price: 12_000,
          description: 'Slowly cooked beef in tomato and onion, with greens.',
          portion: 'Enough for one person',
          ingredients: ['Rice', 'Beef', 'Tomatoes', 'Onions', 'Dodo greens'],
          options: [size(3_000), extras, note],
        },
        {
          id: 'matooke-with-groundnut-sauce',
          name: 'Matooke with groundnut sauce',
          categoryId: 'restaurants--local-dishes',
          price: 10_000,
          description: 'Steamed green bananas, mashed, with a thick sauce of groundnuts.',
          allergens: ['Groundnuts'],
          options: [note],
        },
        {
          id: 'chicken-luwombo',
          name: 'Chicken luwombo',
          categoryId: 'restaurants--local-dishes',
          price: 25_000,
          description: 'Chicken with mushrooms, steamed for hours in a banana leaf.',
          portion: 'Enough for two people',
          allergens: ['Groundnuts'],
          options: [sides, note],
        },
        {
          id: 'whole-fried-tilapia',
          name: 'Whole fried tilapia from Lake Victoria',
          categoryId: 'restaurants--fish-seafood',
          price: 28_000,
          allergens: ['Fish'],
          options: [sides],
          soldOut: true,
        },
        { id: 'pilau', name: 'Pilau with kachumbari', categoryId: 'restaurants--rice-pilau', price: 14_000 },
      ],
      'Fried food': [
        {
          id: 'fried-chicken',
          name: 'Fried chicken with chips',
          categoryId: 'restaurants--chicken',
          price: 18_000,
          options: [{ ...size(4_000), label: 'Chicken', values: ['A quarter', 'A half'], prices: [0, 9_000] }, note],
        },
        { id: 'chips-and-liver', name: 'Chips with liver', categoryId: 'restaurants--fast-food', price: 15_000 },
        {
          id: 'samosas',
          name: 'Three samosas',
          categoryId: 'restaurants--snacks-starters',
          price: 3_000,
          allergens: ['Wheat'],
          options: [{ key: 'filling', label: 'Filling', type: 'CHOICE', values: ['Peas', 'Beef'], prices: [0, 1_500] }],
        },
      ],
      Drinks: [
        {
          id: 'passion-fruit-juice',
          name: 'Passion fruit juice',
          categoryId: 'restaurants--juices-smoothies',
          price: 4_000,
        },
        {
          id: 'pineapple-juice',
          name: 'Pineapple juice',
          categoryId: 'restaurants--juices-smoothies',
          price: 1_000,
          description: 'For the juice alone; the cup counts by its size.',
          options: [{ ...size(0), values: ['Small cup', 'Large cup', 'A litre'], prices: [1_500, 3_000, 6_000] }],
        },
        { id: 'bushera', name: 'Bushera', categoryId: 'restaurants--juices-smoothies', price: 3_000 },
        {
          id: 'african-tea',
          name: 'African tea with ginger',
          categoryId: 'restaurants--tea-coffee',
          price: 3_500,
          allergens: ['Milk'],
        },
      ],
    },
  },
  {
    id: 'bukoto-rolex-corner',
    name: 'Bukoto Rolex Corner',
    wardId: idOf('bukoto'),
    description: 'Eggs rolled in fresh chapati, while you wait.',
    state: 'open',
    rating: 4.7,
    reviews: 112,
    preparation: 10,
    hours: [360, 1440],
    menu: {
      'Rolex & chapati': [
        {
          id: 'rolex',
          name: 'Rolex with two eggs',
          categoryId: 'restaurants--rolex-street-food',
          price: 5_000,
          ingredients: ['Chapati', 'Eggs', 'Cabbage', 'Tomatoes', 'Onions'],
          allergens: ['Eggs', 'Wheat'],
          options: [extras, note],
        },
        {
          id: 'kikomando',
          name: 'Kikomando',
          alsoCalled: 'chapati and beans',
          categoryId: 'restaurants--rolex-street-food',
          price: 3_500,
          description: 'Sliced chapati with beans.',
          allergens: ['Wheat'],
        },
        {
          id: 'chapati',
          name: 'Two chapatis',
          categoryId: 'restaurants--rolex-street-food',
          price: 2_000,
          allergens: ['Wheat'],
        },
        {
          id: 'katogo',
          name: 'Katogo with offal',
          categoryId: 'restaurants--local-dishes',
          price: 8_000,
          description: 'Matooke cooked in one pot with the sauce.',
        },
      ],
    },
  },
  {
    id: 'ntinda-grill',
    name: 'Ntinda Grill',
    wardId: idOf('ntinda'),
    description: 'Meat from the charcoal grill.',
    state: 'byHours',
    rating: null,
    reviews: 0,
    preparation: 35,
    hours: [1080, 120],
    menu: {
      Muchomo: [
        {
          id: 'goat-muchomo',
          name: 'Goat muchomo',
          categoryId: 'restaurants--grills-roast-muchomo',
          price: 16_000,
          options: [sides],
        },
        { id: 'half-chicken', name: 'Half a chicken', categoryId: 'restaurants--chicken', price: 21_000 },
      ],
    },
  },
  {
    id: 'nakasero-tea-house',
    name: 'Nakasero Tea House',
    wardId: idOf('nakasero'),
    description: 'Tea from Fort Portal and coffee from Mount Elgon.',
    state: 'closedByHand',
    rating: 4.1,
    reviews: 9,
    sponsored: true,
    preparation: 10,
    hours: [420, 1140],
    menu: {
      'Tea & coffee': [
        { id: 'elgon-coffee', name: 'Mount Elgon coffee', categoryId: 'restaurants--tea-coffee', price: 6_000 },
      ],
    },
  },
  {
    id: 'kisenyi-fish-house',
    name: 'Kisenyi Fish House',
    wardId: idOf('kisenyi'),
    description: 'Fish from Lake Victoria. We are building a new kitchen.',
    state: 'byHours',
    awayDays: 10,
    rating: 4.2,
    reviews: 18,
    preparation: 30,
    hours: [600, 1260],
    menu: {
      Fish: [
        {
          id: 'fried-nile-perch',
          name: 'Fried Nile perch',
          categoryId: 'restaurants--fish-seafood',
          price: 22_000,
          allergens: ['Fish'],
        },
      ],
    },
  },
];
