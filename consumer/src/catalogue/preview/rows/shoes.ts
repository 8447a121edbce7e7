/*
 * Sets out footwear, bags and worn accessories as one root with two levels below it. Nesting
 * decides what belongs to the branch, since one group has an id that does not extend the root id.
 * The data is fixed text, so adding an entry means editing the literal at the position where it
 * should be read.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The group 'shoes' stands outside the usual 'shoes-bags-accessories--' prefix, and its leaves
 * follow it, as in 'shoes--gumboots'. A prefix test on the root id would miss that group. Sneakers
 * appear under men's, women's and children's shoes, and only the group prefix separates
 * 'mens-shoes--sneakers' from 'womens-shoes--sneakers', so the text after '--' is not usable as a
 * key. Names restore the apostrophes that ids leave out, which is why both watch leaves are pairs.
 */
export const SHOES_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'shoes-bags-accessories',
    name: 'Shoes, Bags & Accessories',
    categories: [
      {
        id: 'shoes-bags-accessories--mens-shoes',
        name: "Men's Shoes",
        categories: ['mens-shoes--formal-shoes', 'mens-shoes--sneakers', 'mens-shoes--boots', 'mens-shoes--sandals'],
      },
      {
        id: 'shoes-bags-accessories--womens-shoes',
        name: "Women's Shoes",
        categories: [
          'womens-shoes--heels',
          'womens-shoes--flats',
          'womens-shoes--sneakers',
          'womens-shoes--boots',
          'womens-shoes--sandals',
        ],
      },
      {
        id: 'shoes-bags-accessories--childrens-shoes',
        name: "Children's Shoes",
        categories: ['childrens-shoes--school-shoes', 'childrens-shoes--sneakers', 'childrens-shoes--baby-shoes'],
      },
      {
        id: 'shoes',
        name: 'Sports & Work Shoes',
        categories: ['shoes--football-boots', 'shoes--running-shoes', 'shoes--gumboots'],
      },
      {
        id: 'shoes-bags-accessories--sandals-slippers',
        name: 'Sandals & Slippers',
        categories: ['sandals-slippers--slippers', ['sandals-slippers--crafts-sandals', 'Craft Sandals']],
      },
      {
        id: 'shoes-bags-accessories--handbags',
        categories: ['handbags--shoulder-bags', 'handbags--clutch-bags', 'handbags--laptop-handbags'],
      },
      {
        id: 'shoes-bags-accessories--backpacks-and-school-bags',
        categories: ['backpacks-and-school-bags--school-bags', 'backpacks-and-school-bags--laptop-backpacks'],
      },
      {
        id: 'shoes-bags-accessories--travel-bags-and-suitcases',
        categories: ['travel-bags-and-suitcases--suitcases', 'travel-bags-and-suitcases--duffel-bags'],
      },
      'shoes-bags-accessories--wallets-and-purses',
      {
        id: 'shoes-bags-accessories--watches',
        categories: [
          ['watches--mens-watches', "Men's Watches"],
          ['watches--womens-watches', "Women's Watches"],
        ],
      },
      {
        id: 'shoes-bags-accessories--jewellery',
        categories: [
          'jewellery--necklaces',
          'jewellery--rings',
          'jewellery--earrings-and-bracelets',
          'jewellery--wedding-rings',
        ],
      },
      {
        id: 'shoes-bags-accessories--belts-and-ties',
        categories: ['belts-and-ties--belts', 'belts-and-ties--ties-and-bow-ties'],
      },
      'shoes-bags-accessories--sunglasses',
      'shoes-bags-accessories--umbrellas',
    ],
  },
];
