import type { QueryKey } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import type { ProductSearchReply } from '../../api/calls/search';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ScreenTarget } from '../../navigation/openScreen';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';

/** What is searched for, and the town if one is chosen. */
export interface Search {
  q: string;
  cityId?: string;
}

export interface FoundCard {
  id: string;
  /** A seller has paid for its place. */
  sponsored?: boolean;
  draw: (navigation: ConsumerNavigation) => ReactElement;
}

/** What a search has found in a marketplace. */
export interface Preview {
  cards: FoundCard[];
  /** The whole answer of a search for products, which tells more than the products. */
  products?: ProductSearchReply;
}

export interface GroupOf<Reply> {
  key: ConsumerVerticalKey;
  /** Tells the groups of one marketplace apart. */
  title?: string;
  query: (search: Search) => { queryKey: QueryKey; queryFn: () => Promise<Reply> };
  preview: (reply: Reply) => Preview;
  /** Where the rest of what was found is shown. */
  seeAll: (search: Search) => ScreenTarget;
}

/** A part of the search over all marketplaces, with a call of its own. */
export type ExploreGroup = GroupOf<unknown>;

/** Keeps the answer's type between the call and the cards; outside, it doesn't matter. */
export const exploreGroup = <Reply>(group: GroupOf<Reply>) => group as GroupOf<unknown>;

export const groupId = ({ key, title }: ExploreGroup): string => (title ? `${key}-${title}` : key);
