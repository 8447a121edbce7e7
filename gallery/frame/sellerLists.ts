/*
 * Sets out which actions and status filters SellerCollection gets for each list of a shop's goods.
 * The price changes are common to both lists, while stock belongs to STORE and the wholesale
 * switch to OFFERS. `satisfies` checks the entries against the component's props and still keeps
 * the exact keys.
 */
import type { SellerCollection } from '@marevo/ui';
import type { ComponentProps } from 'react';

/**
 * Spread into both lists ahead of their own actions, so an edit here changes both.
 */
const PRICE_CHANGES = [
  { action: 'SET_PRICE', label: 'Set one price', value: 'price' },
  { action: 'ADJUST_PRICE_PERCENT', label: 'Raise or lower prices', value: 'percent' },
];

/** What a shop filters by and changes in each list of its goods. */
export const SELLER_LISTS = {
  STORE: {
    actions: [...PRICE_CHANGES, { action: 'SET_STOCK', label: 'Set stock', value: 'count' }],
    statusFilters: [
      { key: 'ON_SALE', label: 'On sale' },
      { key: 'SOLD_OUT', label: 'Sold out' },
    ],
  },
  OFFERS: {
    actions: [
      ...PRICE_CHANGES,
      {
        action: 'SET_STATUS',
        label: 'Turn wholesale on or off',
        value: 'choice',
        choices: [
          { value: 'ENABLED', label: 'Wholesale on' },
          { value: 'DISABLED', label: 'Wholesale off' },
        ],
      },
    ],
    statusFilters: [
      { key: 'ENABLED', label: 'Wholesale on' },
      { key: 'DISABLED', label: 'Wholesale off' },
    ],
  },
} satisfies Record<string, Pick<ComponentProps<typeof SellerCollection>, 'actions' | 'statusFilters'>>;
