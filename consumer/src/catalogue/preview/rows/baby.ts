/*
 * Holds the categories for babies, children and mothers as one nested branch, where position alone
 * says what lies below what. Groups with categories of their own are objects, and those without
 * are plain ids.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Diapers and baby food carry businessesOnly on the group, not on each category inside. Nesting
 * ends at the third level, the most that wayUp accepts: a wanted category one level deeper would
 * be left out.
 */
export const BABY_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'baby-kids-maternity',
    name: 'Baby, Kids & Maternity',
    categories: [
      {
        id: 'baby-kids-maternity--diapers-and-wipes',
        businessesOnly: true,
        categories: [
          'diapers-and-wipes--disposable-diapers',
          'diapers-and-wipes--cloth-diapers',
          'diapers-and-wipes--baby-wipes',
        ],
      },
      {
        id: 'baby-kids-maternity--baby-food-and-formula',
        businessesOnly: true,
        categories: ['baby-food-and-formula--infant-formula', 'baby-food-and-formula--baby-porridge-and-cereals'],
      },
      {
        id: 'baby-kids-maternity--prams-and-carriers',
        categories: [
          'prams-and-carriers--prams-and-strollers',
          'prams-and-carriers--baby-carriers',
          'prams-and-carriers--car-seats',
        ],
      },
      {
        id: 'baby-kids-maternity--cots-and-bedding',
        categories: [
          'cots-and-bedding--baby-cots',
          'cots-and-bedding--baby-blankets',
          'cots-and-bedding--baby-mosquito-nets',
        ],
      },
      {
        id: 'baby-kids-maternity--baby-bath-and-skin',
        categories: ['baby-bath-and-skin--baby-oils-and-lotions', 'baby-bath-and-skin--baby-bathtubs'],
      },
      'baby-kids-maternity--feeding-bottles',
      'baby-kids-maternity--maternity-wear',
      'baby-kids-maternity--baby-toys',
    ],
  },
];
