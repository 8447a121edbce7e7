import type { Dispatch } from 'react';
import { FARM_PAGE } from '../../api/calls/farmBuying';
import type { SearchScope } from '../../records/WholesaleOffer';

interface Named {
  id: string;
  name: string;
}

/** What a farm is looking for. */
export interface FarmChoice {
  mode: 'goods' | 'suppliers';
  scope: SearchScope;
  typed: string;
  /** What was typed when the search was last begun. */
  search: string;
  category?: Named;
  supplier?: Named;
  /** The place of the page's first row. */
  offset: number;
  /** The user came to this page from the one before or after it. */
  isTurned: boolean;
}

export type FarmAction =
  | { type: 'modeChosen'; mode: FarmChoice['mode'] }
  | { type: 'typed'; text: string }
  | { type: 'searched' }
  | { type: 'scopeChosen'; scope: SearchScope }
  /** Without a category: back to all goods. */
  | { type: 'categoryChosen'; category?: Named }
  | { type: 'supplierChosen'; supplier: Named }
  /** Without an offset: one page back. */
  | { type: 'paged'; offset?: number };

/** What the parts of the search are given. */
export interface FarmPart {
  choice: FarmChoice;
  dispatch: Dispatch<FarmAction>;
}

const LONGEST_SEARCH = 80;

const FIRST_PAGE = { offset: 0, isTurned: false };

const NOTHING = { typed: '', search: '', category: undefined, supplier: undefined, ...FIRST_PAGE };

export const START: FarmChoice = { mode: 'goods', scope: 'local', ...NOTHING };

export function farmChoice(choice: FarmChoice, action: FarmAction): FarmChoice {
  switch (action.type) {
    case 'modeChosen':
      return { ...choice, ...NOTHING, mode: action.mode };
    case 'typed': {
      const typed = action.text.slice(0, LONGEST_SEARCH);
      return typed === '' ? { ...choice, typed, search: '', ...FIRST_PAGE } : { ...choice, typed };
    }
    case 'searched':
      return { ...choice, search: choice.typed.trim(), category: undefined, ...FIRST_PAGE };
    case 'scopeChosen':
      return { ...choice, scope: action.scope, ...FIRST_PAGE };
    case 'categoryChosen':
      return { ...choice, category: action.category, ...FIRST_PAGE };
    case 'supplierChosen':
      return { ...choice, ...NOTHING, mode: 'goods', supplier: action.supplier };
    case 'paged':
      return { ...choice, offset: action.offset ?? Math.max(0, choice.offset - FARM_PAGE), isTurned: true };
  }
}
