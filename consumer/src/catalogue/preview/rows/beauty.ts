/*
 * Holds the beauty and personal care categories as one nested branch. An entry is written in the
 * shortest form that holds what it needs: a plain id, a pair of id and name, or an object when it
 * has children or a flag. Everyday hygiene goods are marked for businesses only, group by group,
 * while the rest carries no such mark.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The tissue and wipes entry has no children and is an object only because a plain id or a pair
 * has no place for businessesOnly. The flag does not promise a place in the shop tree: the preview
 * test expects 'oral-care--toothpaste' to be absent from B2C. If a cut takes all three oral care
 * categories, without drops their group as well, since it would be left empty. Names are written
 * out where the id has lost something, as 'perfumes--womens-perfumes' has lost the apostrophe of
 * "Women's Perfumes".
 */
export const BEAUTY_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'beauty-personal-care',
    name: 'Beauty & Personal Care',
    categories: [
      {
        id: 'beauty-personal-care--make-up',
        name: 'Make-Up',
        categories: [
          'make-up--lips',
          'make-up--face',
          'make-up--eyes',
          ['make-up--make-up-brushes-and-bags', 'Make-Up Brushes & Bags'],
        ],
      },
      {
        id: 'beauty-personal-care--skin-care',
        categories: [
          'skin-care--lotions-and-creams',
          'skin-care--face-care',
          'skin-care--sunscreen',
          'skin-care--petroleum-jelly',
          'skin-care--shea-and-natural-oils',
        ],
      },
      {
        id: 'beauty-personal-care--hair-care',
        categories: [
          'hair-care--shampoos-and-conditioners',
          'hair-care--hair-oils-and-treatments',
          'hair-care--relaxers-and-dyes',
          'hair-care--combs-and-brushes',
          'hair-care--hair-dryers-and-clippers',
        ],
      },
      {
        id: 'beauty-personal-care--wigs-and-braids',
        categories: ['wigs-and-braids--wigs', 'wigs-and-braids--braids', 'wigs-and-braids--weaves-and-extensions'],
      },
      {
        id: 'beauty-personal-care--perfumes',
        categories: [
          ['perfumes--womens-perfumes', "Women's Perfumes"],
          ['perfumes--mens-perfumes', "Men's Perfumes"],
          'perfumes--body-sprays',
        ],
      },
      {
        id: 'beauty-personal-care--bath-and-body',
        categories: ['bath-and-body--soaps', 'bath-and-body--shower-gels', 'bath-and-body--sponges-and-towels'],
      },
      {
        id: 'beauty-personal-care--oral-care',
        businessesOnly: true,
        categories: ['oral-care--toothpaste', 'oral-care--toothbrushes', 'oral-care--mouthwash'],
      },
      {
        id: 'beauty-personal-care--feminine-care',
        businessesOnly: true,
        categories: [
          'feminine-care--sanitary-pads',
          'feminine-care--tampons-and-menstrual-cups',
          'feminine-care--intimate-care',
        ],
      },
      {
        id: 'beauty-personal-care--shaving-and-grooming',
        categories: [
          'shaving-and-grooming--razors-and-blades',
          'shaving-and-grooming--shaving-creams',
          'shaving-and-grooming--electric-shavers',
        ],
      },
      {
        id: 'beauty-personal-care--nail-care',
        categories: ['nail-care--nail-polish', 'nail-care--artificial-nails', 'nail-care--manicure-and-pedicure-tools'],
      },
      'beauty-personal-care--deodorants',
      {
        id: 'beauty-personal-care--salon-equipment',
        categories: [
          'salon-equipment--salon-chairs',
          'salon-equipment--hair-steamers-and-dryers',
          ['salon-equipment--barbers-tools', "Barbers' Tools"],
        ],
      },
      ['beauty-personal-care--mens-grooming', "Men's Grooming"],
      { id: 'beauty-personal-care--tissue-and-wipes', businessesOnly: true },
    ],
  },
];
