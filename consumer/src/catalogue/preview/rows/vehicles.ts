/*
 * Holds three root branches in one list: motor parts, whole vehicles and property. They are
 * independent trees, so a consumer that wants them all must go through every element and not stop
 * at the first. The parts and property roots contain only groups with leaves, while the vehicles
 * root also has plain ids and a labelled pair at that level. Property shares the array and its
 * name but no ids with the other two, so a lookup should go by root id and not by the name of the
 * constant.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Part names recur across groups and rely on the prefix: 'car-parts--engine-parts' and
 * 'motorcycle-boda-boda-parts--engine-parts' are different leaves. Buses also occur at two levels,
 * as the leaf 'trucks-and-commercial-vehicles--buses' and as 'vehicles--buses-and-coaches'
 * directly under the root. Labels are written out where the id loses case or punctuation:
 * 'suvs-and-4x4' gives 'SUVs & 4x4', 'pick-ups' gives 'Pick-Ups', and the property labels keep a
 * small 'for'. The root 'automotive-motorcycle' is labelled 'Motor Parts & Accessories', which
 * keeps it distinct from the 'vehicles' root. Renaming a group id means renaming the prefix of its
 * leaves too, or the chain between them breaks.
 */
export const VEHICLES_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'automotive-motorcycle',
    name: 'Motor Parts & Accessories',
    categories: [
      {
        id: 'automotive-motorcycle--car-parts',
        categories: [
          'car-parts--engine-parts',
          'car-parts--brakes-and-suspension',
          'car-parts--filters',
          'car-parts--electrical-and-lighting',
          'car-parts--body-parts-and-mirrors',
          'car-parts--gearbox-and-clutch',
          'car-parts--cooling-and-radiators',
          'car-parts--exhausts',
          'car-parts--car-batteries',
          'car-parts--steering-parts',
        ],
      },
      {
        id: 'automotive-motorcycle--motorcycle-boda-boda-parts',
        name: 'Motorcycle & Boda-Boda Parts',
        categories: [
          'motorcycle-boda-boda-parts--engine-parts',
          'motorcycle-boda-boda-parts--brakes-and-clutch',
          ['motorcycle-boda-boda-parts--chains-sprockets-and-gears', 'Chains, Sprockets & Gears'],
          'motorcycle-boda-boda-parts--electrical-and-lights',
          'motorcycle-boda-boda-parts--body-parts-and-seats',
          'motorcycle-boda-boda-parts--motorcycle-batteries',
          'motorcycle-boda-boda-parts--exhausts-and-carburettors',
        ],
      },
      {
        id: 'automotive-motorcycle--truck-and-heavy-vehicle-parts',
        categories: [
          'truck-and-heavy-vehicle-parts--truck-engine-parts',
          'truck-and-heavy-vehicle-parts--truck-brakes-and-suspension',
          'truck-and-heavy-vehicle-parts--truck-body-parts',
        ],
      },
      {
        id: 'automotive-motorcycle--tyres-tubes',
        name: 'Tyres & Tubes',
        categories: [
          'tyres-tubes--car-tyres',
          'tyres-tubes--motorcycle-tyres',
          'tyres-tubes--tubes',
          'tyres-tubes--truck-tyres',
          'tyres-tubes--bicycle-tyres',
          'tyres-tubes--rims',
        ],
      },
      {
        id: 'automotive-motorcycle--motorcycle-accessories-helmets',
        name: 'Motorcycle Accessories & Helmets',
        categories: [
          'motorcycle-accessories-helmets--helmets',
          'motorcycle-accessories-helmets--riding-gear-and-reflectors',
          'motorcycle-accessories-helmets--motorcycle-accessories',
        ],
      },
      {
        id: 'automotive-motorcycle--car-accessories',
        categories: [
          'car-accessories--car-electronics',
          'car-accessories--seat-covers-and-mats',
          'car-accessories--car-safety-and-emergency',
          'car-accessories--car-covers',
          'car-accessories--steering-and-interior-covers',
        ],
      },
      {
        id: 'automotive-motorcycle--oils-lubricants',
        name: 'Oils & Lubricants',
        categories: [
          'oils-lubricants--engine-oil',
          'oils-lubricants--brake-and-gear-fluids',
          'oils-lubricants--grease',
          'oils-lubricants--coolants',
        ],
      },
      {
        id: 'automotive-motorcycle--car-care',
        categories: ['car-care--car-wash-and-polish', 'car-care--tyre-pumps-and-gauges'],
      },
      {
        id: 'automotive-motorcycle--bicycle-parts',
        categories: [
          'bicycle-parts--bicycle-chains-and-gears',
          'bicycle-parts--bicycle-brakes',
          'bicycle-parts--bicycle-seats-and-pedals',
        ],
      },
    ],
  },
  {
    id: 'vehicles',
    categories: [
      {
        id: 'vehicles--cars',
        categories: [
          'cars--saloon-cars',
          ['cars--suvs-and-4x4', 'SUVs & 4x4'],
          ['cars--pick-ups', 'Pick-Ups'],
          'cars--vans-and-minibuses',
        ],
      },
      'vehicles--motorcycles',
      ['vehicles--tuk-tuks-and-three-wheelers', 'Tuk-Tuks & Three-Wheelers'],
      {
        id: 'vehicles--trucks-and-commercial-vehicles',
        categories: [
          'trucks-and-commercial-vehicles--trucks-and-lorries',
          'trucks-and-commercial-vehicles--tippers',
          'trucks-and-commercial-vehicles--buses',
        ],
      },
      'vehicles--buses-and-coaches',
      'vehicles--tractors-and-heavy-equipment',
      'vehicles--boats',
      'vehicles--trailers',
    ],
  },
  {
    id: 'property',
    categories: [
      {
        id: 'property--houses-and-apartments-for-sale',
        name: 'Houses & Apartments for Sale',
        categories: [
          ['houses-and-apartments-for-sale--houses-for-sale', 'Houses for Sale'],
          ['houses-and-apartments-for-sale--apartments-for-sale', 'Apartments for Sale'],
        ],
      },
      {
        id: 'property--land-and-plots',
        categories: [
          'land-and-plots--residential-plots',
          'land-and-plots--agricultural-land',
          'land-and-plots--commercial-land',
        ],
      },
      {
        id: 'property--commercial-property',
        categories: [
          'commercial-property--shops-and-offices',
          'commercial-property--warehouses',
          'commercial-property--hotels-and-schools',
        ],
      },
    ],
  },
];
