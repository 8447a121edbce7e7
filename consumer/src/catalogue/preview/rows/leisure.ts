/*
 * Collects five root branches for free-time goods: sports, books, toys, instruments and gifts.
 * They share one array but no ids or data, so each can be read without the others. Within a root,
 * bare ids, labelled pairs and groups with leaves are mixed freely and in no fixed order, so the
 * form has to be tested per entry and not once per list. None of the five carries the
 * businessesOnly flag, nor does anything below them.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Groups at the second level carry no name here; labels are given on four of the roots and in
 * pairs. The root 'musical-instruments' goes without one, while 'toys-games' needs 'Toys & Games'
 * because its id has no 'and'. Pairs hold what the id drops: the apostrophe in "Children's Books",
 * the hyphen in 'Ride-On Toys', the small 'for' in 'Tents & Chairs for Hire'. 'barkcloth-crafts'
 * is labelled 'Bark-Cloth Crafts', where the id gives no sign of the word break. In a pair the id
 * comes first and the label second, and both are strings, so the position alone tells them apart.
 */
export const LEISURE_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'sports-fitness',
    name: 'Sports & Fitness',
    categories: [
      {
        id: 'sports-fitness--football',
        categories: ['football--footballs', 'football--goalkeeper-gloves-and-guards', 'football--goals-and-nets'],
      },
      {
        id: 'sports-fitness--gym-and-weights',
        categories: [
          'gym-and-weights--dumbbells-and-weights',
          'gym-and-weights--treadmills-and-exercise-bikes',
          'gym-and-weights--yoga-and-skipping',
        ],
      },
      {
        id: 'sports-fitness--bicycles',
        categories: [
          'bicycles--mountain-bikes',
          'bicycles--road-bikes',
          ['bicycles--childrens-bicycles', "Children's Bicycles"],
          'bicycles--bicycle-helmets-and-locks',
        ],
      },
      {
        id: 'sports-fitness--indoor-games',
        categories: [
          'indoor-games--pool-tables',
          'indoor-games--board-games',
          'indoor-games--darts',
          'indoor-games--playing-cards',
          'indoor-games--table-tennis',
        ],
      },
      'sports-fitness--netball-and-basketball',
      'sports-fitness--boxing-and-martial-arts',
      { id: 'sports-fitness--racket-sports', categories: ['racket-sports--tennis', 'racket-sports--badminton'] },
      {
        id: 'sports-fitness--swimming',
        categories: ['swimming--swimming-goggles', 'swimming--floats-and-life-jackets'],
      },
      {
        id: 'sports-fitness--camping-and-hiking',
        categories: [
          'camping-and-hiking--tents',
          'camping-and-hiking--sleeping-bags',
          'camping-and-hiking--hiking-gear',
        ],
      },
      'sports-fitness--jerseys-and-kits',
      'sports-fitness--trophies-and-medals',
      'sports-fitness--running',
      { id: 'sports-fitness--fishing', categories: ['fishing--fishing-rods-and-lines', 'fishing--fishing-nets'] },
    ],
  },
  {
    id: 'books-stationery',
    name: 'Books & Stationery',
    categories: [
      {
        id: 'books-stationery--school-books',
        categories: [
          'school-books--nursery-books',
          'school-books--primary-school-books',
          'school-books--secondary-school-books',
          'school-books--university-books',
          'school-books--past-papers-and-revision',
        ],
      },
      'books-stationery--novels',
      { id: 'books-stationery--religious-books', categories: ['religious-books--bibles', 'religious-books--qurans'] },
      ['books-stationery--childrens-books', "Children's Books"],
      'books-stationery--exercise-books',
      'books-stationery--pens-and-pencils',
      'books-stationery--school-sets-and-geometry',
      {
        id: 'books-stationery--art-supplies',
        categories: [
          'art-supplies--paints-and-brushes',
          'art-supplies--crayons-and-colours',
          'art-supplies--clay-and-craft-paper',
        ],
      },
      'books-stationery--diaries-and-calendars',
      'books-stationery--maps-and-charts',
      'books-stationery--paper-and-card',
      'books-stationery--magazines-and-newspapers',
    ],
  },
  {
    id: 'toys-games',
    name: 'Toys & Games',
    categories: [
      {
        id: 'toys-games--dolls-and-soft-toys',
        categories: ['dolls-and-soft-toys--dolls', 'dolls-and-soft-toys--teddy-bears'],
      },
      'toys-games--toy-cars',
      'toys-games--building-blocks-and-puzzles',
      'toys-games--educational-toys',
      'toys-games--outdoor-toys',
      ['toys-games--ride-on-toys', 'Ride-On Toys'],
      'toys-games--party-supplies',
    ],
  },
  {
    id: 'musical-instruments',
    categories: [
      'musical-instruments--keyboards-and-pianos',
      {
        id: 'musical-instruments--guitars',
        categories: ['guitars--acoustic-guitars', 'guitars--electric-guitars', 'guitars--guitar-strings-and-parts'],
      },
      'musical-instruments--drums',
      'musical-instruments--traditional-drums-and-instruments',
      'musical-instruments--brass-and-wind',
      'musical-instruments--violins-and-strings',
      'musical-instruments--microphones-and-stands',
      'musical-instruments--accessories',
    ],
  },
  {
    id: 'gifts-events',
    name: 'Gifts & Events',
    categories: [
      'gifts-events--gift-sets',
      {
        id: 'gifts-events--flowers',
        categories: ['flowers--fresh-flowers', 'flowers--artificial-flowers', 'flowers--wreaths'],
      },
      'gifts-events--balloons-and-decorations',
      'gifts-events--cakes-and-toppers',
      'gifts-events--greeting-cards',
      ['gifts-events--tents-and-chairs-for-hire', 'Tents & Chairs for Hire'],
      {
        id: 'gifts-events--wedding-supplies',
        categories: [
          'wedding-supplies--decoration-and-flowers',
          'wedding-supplies--invitation-cards',
          'wedding-supplies--introduction-ceremony-gifts',
        ],
      },
      {
        id: 'gifts-events--crafts-and-souvenirs',
        categories: [
          'crafts-and-souvenirs--baskets',
          'crafts-and-souvenirs--wood-carvings',
          ['crafts-and-souvenirs--barkcloth-crafts', 'Bark-Cloth Crafts'],
        ],
      },
    ],
  },
];
