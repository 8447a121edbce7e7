/*
 * Lays out household goods under a single root, nearly all of them in groups that carry leaves.
 * The one entry without children is the mirrors id, given as a bare string, so a reader of this
 * tree must accept a string beside objects in the same list. No [id, label] pairs are used here,
 * and explicit names appear on just the root and the tableware group. The array is built once when
 * the module loads and is handed out by reference.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * businessesOnly sits on the cleaning supplies group alone, not on the root, so the flag has to be
 * looked at on groups as well as on roots. Raising it to the root would mark the whole branch, and
 * dropping it would leave nothing here flagged. The tableware group is named because its id cannot
 * hold a comma: 'plates-cups-and-cutlery' becomes 'Plates, Cups & Cutlery'. Buckets occur twice on
 * purpose of place, as the leaf 'cleaning-supplies--buckets' and in the group
 * 'home-kitchen--basins-and-buckets', and the two ids do not clash.
 */
export const HOME_KITCHEN_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'home-kitchen',
    name: 'Home & Kitchen',
    categories: [
      {
        id: 'home-kitchen--cookware',
        categories: [
          'cookware--saucepans-and-pots',
          'cookware--frying-pans',
          'cookware--pressure-cookers',
          'cookware--baking-trays',
        ],
      },
      {
        id: 'home-kitchen--plates-cups-and-cutlery',
        name: 'Plates, Cups & Cutlery',
        categories: [
          'plates-cups-and-cutlery--plates-and-bowls',
          'plates-cups-and-cutlery--cups-and-mugs',
          'plates-cups-and-cutlery--glasses',
          'plates-cups-and-cutlery--cutlery',
          'plates-cups-and-cutlery--teapots',
        ],
      },
      {
        id: 'home-kitchen--kitchen-tools',
        categories: [
          'kitchen-tools--knives-and-chopping-boards',
          'kitchen-tools--graters-and-peelers',
          'kitchen-tools--mingling-sticks-and-ladles',
          'kitchen-tools--kitchen-scales',
        ],
      },
      {
        id: 'home-kitchen--food-storage-and-flasks',
        categories: [
          'food-storage-and-flasks--lunch-boxes',
          'food-storage-and-flasks--storage-containers',
          'food-storage-and-flasks--hot-pots',
          'food-storage-and-flasks--water-bottles',
        ],
      },
      {
        id: 'home-kitchen--bedding',
        categories: ['bedding--bed-sheets', 'bedding--blankets-and-duvets', 'bedding--pillows', 'bedding--towels'],
      },
      {
        id: 'home-kitchen--curtains-and-blinds',
        categories: [
          'curtains-and-blinds--curtains',
          'curtains-and-blinds--curtain-rods-and-rails',
          'curtains-and-blinds--window-blinds',
        ],
      },
      {
        id: 'home-kitchen--carpets-and-mats',
        categories: ['carpets-and-mats--carpets', 'carpets-and-mats--door-mats', 'carpets-and-mats--traditional-mats'],
      },
      {
        id: 'home-kitchen--cleaning-supplies',
        businessesOnly: true,
        categories: [
          'cleaning-supplies--detergents-and-soap',
          'cleaning-supplies--brooms-and-mops',
          'cleaning-supplies--toilet-paper',
          'cleaning-supplies--buckets',
          'cleaning-supplies--disinfectants',
          'cleaning-supplies--sponges-and-cloths',
          'cleaning-supplies--bins',
          'cleaning-supplies--air-fresheners',
        ],
      },
      {
        id: 'home-kitchen--laundry-supplies',
        categories: [
          'laundry-supplies--washing-powder',
          'laundry-supplies--clothes-lines-and-pegs',
          'laundry-supplies--laundry-baskets',
          'laundry-supplies--ironing-boards',
        ],
      },
      {
        id: 'home-kitchen--bathroom-accessories',
        categories: [
          'bathroom-accessories--shower-curtains',
          'bathroom-accessories--bath-mats',
          'bathroom-accessories--soap-dishes-and-holders',
        ],
      },
      {
        id: 'home-kitchen--home-decor',
        categories: [
          'home-decor--wall-art-and-frames',
          'home-decor--vases-and-artificial-flowers',
          'home-decor--wallpaper-and-stickers',
          'home-decor--cushions-and-throws',
        ],
      },
      {
        id: 'home-kitchen--mosquito-nets-and-pest-control',
        categories: [
          'mosquito-nets-and-pest-control--mosquito-nets',
          'mosquito-nets-and-pest-control--insect-sprays',
          'mosquito-nets-and-pest-control--rat-traps-and-poisons',
        ],
      },
      { id: 'home-kitchen--clocks', categories: ['clocks--wall-clocks', 'clocks--alarm-clocks'] },
      'home-kitchen--mirrors',
      {
        id: 'home-kitchen--candles-and-lamps',
        categories: ['candles-and-lamps--candles', 'candles-and-lamps--paraffin-lamps'],
      },
      {
        id: 'home-kitchen--basins-and-buckets',
        categories: ['basins-and-buckets--basins', 'basins-and-buckets--jerrycans'],
      },
      {
        id: 'home-kitchen--party-and-disposables',
        categories: ['party-and-disposables--disposable-cups-and-plates', 'party-and-disposables--serviettes'],
      },
    ],
  },
];
