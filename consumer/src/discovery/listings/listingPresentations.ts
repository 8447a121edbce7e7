import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

interface ListingPresentation {
  title: string;
  searchLabel: string;
  /** Where "Back" leads when nothing is below the screen. */
  home: 'Farm' | 'Health' | 'Build' | 'Browse';
  /** Marketplaces whose categories have a screen of their own. */
  categories?: { route: 'Health' | 'Build'; label: string; all: string };
}

const SHOP: ListingPresentation = { title: 'Marevo Shop', searchLabel: 'Search products', home: 'Browse' };

const PRESENTATIONS: Partial<Record<ConsumerVerticalKey, ListingPresentation>> = {
  FARM: { title: 'Marevo Farm', searchLabel: 'Search products', home: 'Farm' },
  HEALTH: {
    title: 'Marevo Health',
    searchLabel: 'Search medicines and health products',
    home: 'Health',
    categories: { route: 'Health', label: 'Health categories', all: 'All health products' },
  },
  BUILD: {
    title: 'Marevo Build',
    searchLabel: 'Search building supplies',
    home: 'Build',
    categories: { route: 'Build', label: 'Building categories', all: 'All building supplies' },
  },
  MOTORS: { title: 'Marevo Motors — Spare parts', searchLabel: 'Search spare parts', home: 'Browse' },
};

/** How the list of goods of a marketplace names itself, and where it leads. */
export const listingPresentation = (key: ConsumerVerticalKey): ListingPresentation => PRESENTATIONS[key] ?? SHOP;
