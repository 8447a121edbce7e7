/*
 * Describes household appliances as one root whose entries are either plain ids or groups with
 * their own leaves. Most group ids extend the root id, but the last two groups keep ids of their
 * own, so membership comes from where an entry is nested and not from how its id begins. Nothing
 * is computed here, and the order of the literal is the order a reader of the array receives.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * 'air-conditioners' and 'water-heaters-and-hot-water-systems' lack the 'home-appliances--'
 * prefix. A filter such as the pharmacy row's startsWith test on root id plus '--' would leave
 * them out, so walk the nested categories instead. Their leaves use the full group id as prefix,
 * giving 'air-conditioners--split-air-conditioners'. One water heater id ends at 'and', so its
 * pair is the only place that holds the full wording, 'Electric Water Heaters & Instant Showers'.
 * The fridge ids say 'refrigerators' while their labels say 'Fridges', so text taken from the id
 * would not match the label.
 */
export const HOME_APPLIANCES_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'home-appliances',
    categories: [
      {
        id: 'home-appliances--refrigerators-and-freezers',
        name: 'Fridges & Freezers',
        categories: [
          ['refrigerators-and-freezers--single-door-refrigerators', 'Single-Door Fridges'],
          ['refrigerators-and-freezers--double-door-refrigerators', 'Double-Door Fridges'],
          'refrigerators-and-freezers--chest-freezers',
          'refrigerators-and-freezers--display-coolers',
        ],
      },
      {
        id: 'home-appliances--washing-machines',
        categories: [
          ['washing-machines--top-load-washing-machines', 'Top-Load Washing Machines'],
          ['washing-machines--front-load-washing-machines', 'Front-Load Washing Machines'],
          ['washing-machines--twin-tub-washing-machines', 'Twin-Tub Washing Machines'],
          'washing-machines--clothes-dryers',
        ],
      },
      {
        id: 'home-appliances--cookers-and-ovens',
        categories: [
          'cookers-and-ovens--gas-cookers',
          'cookers-and-ovens--electric-cookers',
          'cookers-and-ovens--hot-plates',
          ['cookers-and-ovens--charcoal-and-energy-saving-stoves', 'Charcoal & Energy-Saving Stoves'],
        ],
      },
      'home-appliances--microwaves',
      { id: 'home-appliances--irons', categories: ['irons--steam-irons', 'irons--dry-irons', 'irons--charcoal-irons'] },
      {
        id: 'home-appliances--fans',
        categories: ['fans--standing-fans', 'fans--ceiling-fans', 'fans--rechargeable-fans'],
      },
      {
        id: 'home-appliances--blenders-and-juicers',
        categories: [
          'blenders-and-juicers--blenders',
          'blenders-and-juicers--juice-extractors',
          'blenders-and-juicers--mixers-and-beaters',
        ],
      },
      {
        id: 'home-appliances--kettles-and-flasks',
        categories: [
          'kettles-and-flasks--electric-kettles',
          'kettles-and-flasks--vacuum-flasks',
          'kettles-and-flasks--percolators-and-coffee-makers',
        ],
      },
      'home-appliances--rice-cookers-and-air-fryers',
      'home-appliances--toasters-and-sandwich-makers',
      'home-appliances--vacuum-cleaners',
      {
        id: 'home-appliances--water-dispensers-and-purifiers',
        categories: [
          'water-dispensers-and-purifiers--water-dispensers',
          'water-dispensers-and-purifiers--water-filters',
        ],
      },
      'home-appliances--sewing-machines',
      {
        id: 'home-appliances--gas-cylinders-and-burners',
        categories: [
          'gas-cylinders-and-burners--gas-cylinders',
          'gas-cylinders-and-burners--gas-refills',
          'gas-cylinders-and-burners--regulators-and-pipes',
        ],
      },
      'home-appliances--dishwashers',
      'home-appliances--appliance-parts',
      {
        id: 'air-conditioners',
        categories: [
          'air-conditioners--split-air-conditioners',
          'air-conditioners--window-and-portable-air-conditioners',
        ],
      },
      {
        id: 'water-heaters-and-hot-water-systems',
        name: 'Water Heaters',
        categories: [
          [
            'water-heaters-and-hot-water-systems--electric-water-heaters-and',
            'Electric Water Heaters & Instant Showers',
          ],
          'water-heaters-and-hot-water-systems--solar-water-heaters',
        ],
      },
    ],
  },
];
