/*
 * Provides the phone and tablet branch as a constant tree with one root, in which entries without
 * children sit between groups that have them. The type import vanishes at compile time, leaving
 * the array as the module's only runtime content.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The SIM card entry is an object although it has no categories, because neither a bare id nor a
 * pair has room for businessesOnly. Code that reads an object entry must therefore cope with
 * categories being absent. The flag is on that entry alone, not on the root. Pairs keep capitals
 * an id cannot show, as in 'iPhones' and 'iPads', and one rewords its id:
 * 'repair-tools-for-phones' is labelled 'Phone Repair Tools'. The root label 'Phones & Tablets'
 * likewise differs from its id, which mentions accessories and no tablets.
 */
export const PHONES_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'mobile-phones-accessories',
    name: 'Phones & Tablets',
    categories: [
      {
        id: 'mobile-phones-accessories--smartphones',
        categories: [
          'smartphones--android-smartphones',
          ['smartphones--iphones', 'iPhones'],
          'smartphones--foldable-smartphones',
          'smartphones--refurbished-smartphones',
        ],
      },
      'mobile-phones-accessories--feature-phones',
      {
        id: 'mobile-phones-accessories--tablets',
        categories: [
          'tablets--android-tablets',
          ['tablets--ipads', 'iPads'],
          ['tablets--childrens-tablets', "Children's Tablets"],
          'tablets--tablet-keyboards-and-pens',
        ],
      },
      {
        id: 'mobile-phones-accessories--phone-cases-and-screen-protectors',
        categories: [
          'phone-cases-and-screen-protectors--phone-cases',
          'phone-cases-and-screen-protectors--screen-protectors',
          'phone-cases-and-screen-protectors--tablet-cases',
        ],
      },
      {
        id: 'mobile-phones-accessories--chargers-and-cables',
        categories: [
          'chargers-and-cables--wall-chargers',
          'chargers-and-cables--charging-cables',
          'chargers-and-cables--wireless-chargers',
          'chargers-and-cables--car-phone-chargers',
        ],
      },
      'mobile-phones-accessories--power-banks',
      {
        id: 'mobile-phones-accessories--earphones-and-headsets',
        categories: [
          'earphones-and-headsets--wired-earphones',
          'earphones-and-headsets--wireless-earbuds',
          'earphones-and-headsets--phone-headsets',
        ],
      },
      'mobile-phones-accessories--memory-cards',
      {
        id: 'mobile-phones-accessories--smartwatches-and-bands',
        categories: ['smartwatches-and-bands--smartwatches', 'smartwatches-and-bands--fitness-bands'],
      },
      'mobile-phones-accessories--phone-holders-and-stands',
      {
        id: 'mobile-phones-accessories--phone-parts-and-repair',
        categories: [
          'phone-parts-and-repair--phone-screens',
          'phone-parts-and-repair--phone-batteries',
          ['phone-parts-and-repair--repair-tools-for-phones', 'Phone Repair Tools'],
        ],
      },
      { id: 'mobile-phones-accessories--sim-cards-and-airtime', name: 'SIM Cards & Airtime', businessesOnly: true },
      'mobile-phones-accessories--landline-phones',
    ],
  },
];
