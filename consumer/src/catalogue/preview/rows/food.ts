/*
 * Supplies the food part of the catalogue preview as one constant tree, with no functions and no
 * work at load time beyond building the literal. The tree is three levels deep at most: a root
 * branch, its groups, and the leaves inside a group. Data flows outward only, since the import is
 * type-only and is erased when compiled, so the sole runtime product is the exported array.
 * Importers all receive the same array object, because a module is evaluated once, so a change
 * made through one reference would show up for the others.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * An entry takes one of three forms: a bare id, an [id, label] pair, or an object when it needs
 * children or a flag. Ids chain one step at a time: 'food--dairy-eggs' starts with the root id,
 * while its leaf 'dairy-eggs--milk' starts with the last part of the group id, not with 'food'.
 * That prefix keeps repeated words apart, as in 'bakery--biscuits' and
 * 'snacks-and-sweets--biscuits'. A label is written where the id loses wording: 'dairy-eggs' has
 * no 'and', so 'Dairy & Eggs' is spelled out. businessesOnly is set once, on the root, and is not
 * repeated on the groups.
 */
export const FOOD_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'food',
    name: 'Food & Groceries',
    businessesOnly: true,
    categories: [
      {
        id: 'food--fresh-produce-fruits-vegetables',
        categories: [
          'fresh-produce-fruits-vegetables--fruits',
          'fresh-produce-fruits-vegetables--vegetables',
          'fresh-produce-fruits-vegetables--matooke-and-plantain',
          ['fresh-produce-fruits-vegetables--tubers-cassava-potatoes', 'Tubers (Cassava, Potatoes)'],
        ],
      },
      {
        id: 'food--grains-flour-cereals',
        name: 'Grains, Flour & Cereals',
        categories: [
          'grains-flour-cereals--rice',
          'grains-flour-cereals--maize-flour',
          'grains-flour-cereals--wheat-flour',
          'grains-flour-cereals--beans-and-peas',
          'grains-flour-cereals--millet-and-sorghum',
          'grains-flour-cereals--pasta-and-noodles',
          'grains-flour-cereals--groundnuts-and-simsim',
          'grains-flour-cereals--breakfast-cereals',
          'grains-flour-cereals--maize',
          'grains-flour-cereals--cassava-flour',
        ],
      },
      {
        id: 'food--sugar-tea-and-coffee',
        name: 'Sugar, Tea & Coffee',
        categories: [
          'sugar-tea-and-coffee--sugar',
          'sugar-tea-and-coffee--tea',
          'sugar-tea-and-coffee--coffee',
          'sugar-tea-and-coffee--honey-and-sweeteners',
          'sugar-tea-and-coffee--cocoa-and-drinking-chocolate',
        ],
      },
      {
        id: 'food--dairy-eggs',
        name: 'Dairy & Eggs',
        categories: [
          'dairy-eggs--milk',
          'dairy-eggs--eggs',
          'dairy-eggs--yoghurt',
          'dairy-eggs--butter-and-margarine',
          'dairy-eggs--cheese',
          'dairy-eggs--ghee-and-cream',
          'dairy-eggs--ice-cream',
        ],
      },
      {
        id: 'food--bakery',
        categories: [
          'bakery--bread',
          'bakery--cakes',
          'bakery--buns-and-doughnuts',
          'bakery--biscuits',
          'bakery--chapati-and-samosas',
          'bakery--baking-supplies',
        ],
      },
      {
        id: 'food--meat-poultry-fish',
        name: 'Meat, Poultry & Fish',
        categories: [
          'meat-poultry-fish--beef-and-goat',
          'meat-poultry-fish--chicken',
          'meat-poultry-fish--pork',
          'meat-poultry-fish--fresh-fish',
          'meat-poultry-fish--dried-and-smoked-fish',
          'meat-poultry-fish--sausages-and-cold-meats',
          'meat-poultry-fish--liver-and-offal',
        ],
      },
      {
        id: 'food--cooking-oil-and-fats',
        categories: [
          'cooking-oil-and-fats--sunflower-and-vegetable-oil',
          'cooking-oil-and-fats--olive-oil',
          'cooking-oil-and-fats--cooking-fat',
        ],
      },
      {
        id: 'food--beverages',
        categories: [
          'beverages--soda',
          'beverages--juice',
          'beverages--energy-drinks',
          'beverages--bottled-water',
          'beverages--malt-drinks',
          'beverages--squash-and-concentrates',
        ],
      },
      {
        id: 'food--snacks-and-sweets',
        categories: [
          'snacks-and-sweets--crisps',
          'snacks-and-sweets--chocolate',
          'snacks-and-sweets--sweets',
          'snacks-and-sweets--nuts',
          'snacks-and-sweets--popcorn',
          'snacks-and-sweets--biscuits',
        ],
      },
      {
        id: 'food--spices-and-sauces',
        categories: [
          'spices-and-sauces--curry-and-mixed-spices',
          'spices-and-sauces--tomato-sauce-and-ketchup',
          'spices-and-sauces--soy-sauce-and-vinegar',
          'spices-and-sauces--chilli-sauces',
        ],
      },
      {
        id: 'food--canned-and-packaged-food',
        categories: [
          'canned-and-packaged-food--canned-beans-and-vegetables',
          'canned-and-packaged-food--canned-fish',
          'canned-and-packaged-food--canned-tomatoes',
          'canned-and-packaged-food--canned-meat',
        ],
      },
      'food--baby-food',
      {
        id: 'food--frozen-food',
        categories: [
          'frozen-food--frozen-chips',
          'frozen-food--frozen-vegetables',
          'frozen-food--frozen-meat-and-fish',
        ],
      },
      'food--water',
      {
        id: 'food--alcoholic-drinks',
        categories: [
          'alcoholic-drinks--beer',
          'alcoholic-drinks--wine',
          'alcoholic-drinks--spirits',
          'alcoholic-drinks--cider',
        ],
      },
      {
        id: 'food--breakfast-foods',
        categories: [
          'breakfast-foods--porridge-flour',
          'breakfast-foods--oats-and-muesli',
          'breakfast-foods--jam-and-peanut-butter',
        ],
      },
      { id: 'food--salt-and-seasoning', categories: ['salt-and-seasoning--salt', 'salt-and-seasoning--stock-cubes'] },
    ],
  },
];
