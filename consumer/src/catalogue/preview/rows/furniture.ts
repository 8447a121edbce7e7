/*
 * Declares the furniture branch as a single-root constant tree that mixes groups holding leaves
 * with entries that stand alone directly under the root.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The root has no name, businessesOnly or label pair, so its id is all it offers. Pairs carry
 * spelling that a lower-case id cannot: the apostrophe in "Children's Furniture", the capitals in
 * 'TV Stands & Shelves', the small 'of' in 'Chests of Drawers'. A label may also be wider than its
 * id: 'furniture--sofas' reads 'Sofas & Chairs', yet its leaves still start with 'sofas--', so
 * leaf prefixes follow the id and not the label.
 */
export const FURNITURE_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'furniture',
    categories: [
      {
        id: 'furniture--sofas',
        name: 'Sofas & Chairs',
        categories: ['sofas--sofa-sets', 'sofas--corner-sofas', 'sofas--sofa-beds', 'sofas--armchairs'],
      },
      {
        id: 'furniture--beds',
        categories: [
          'beds--double-beds',
          'beds--single-beds',
          ['beds--double-decker-beds', 'Double-Decker Beds'],
          'beds--headboards',
        ],
      },
      {
        id: 'furniture--mattresses',
        categories: ['mattresses--foam-mattresses', 'mattresses--spring-mattresses', 'mattresses--mattress-covers'],
      },
      {
        id: 'furniture--dining-tables-and-chairs',
        categories: [
          'dining-tables-and-chairs--dining-sets',
          'dining-tables-and-chairs--coffee-tables',
          'dining-tables-and-chairs--bar-stools',
        ],
      },
      {
        id: 'furniture--wardrobes-and-cabinets',
        categories: [
          'wardrobes-and-cabinets--wardrobes',
          'wardrobes-and-cabinets--kitchen-cabinets',
          ['wardrobes-and-cabinets--chests-of-drawers', 'Chests of Drawers'],
          'wardrobes-and-cabinets--shoe-racks',
        ],
      },
      'furniture--office-furniture',
      ['furniture--tv-stands-and-shelves', 'TV Stands & Shelves'],
      'furniture--outdoor-furniture',
      ['furniture--childrens-furniture', "Children's Furniture"],
      'furniture--bookshelves',
      'furniture--plastic-chairs-and-tables',
    ],
  },
];
