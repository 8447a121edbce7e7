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
}

export type FarmAction =
  | { type: 'modeChosen'; mode: FarmChoice['mode'] }
  | { type: 'typed'; text: string }
  | { type: 'searched' }
  | { type: 'scopeChosen'; scope: SearchScope }
  /** Without one: back to all goods. */
  | { type: 'categoryChosen'; category?: Named }
  | { type: 'supplierChosen'; supplier: Named }
  /** Without an offset: one page back. */
  | { type: 'paged'; offset?: number };

const LONGEST_SEARCH = 80;

const NOTHING = { typed: '', search: '', category: undefined, supplier: undefined, offset: 0 };

export const START: FarmChoice = { mode: 'goods', scope: 'local', ...NOTHING };

export function farmChoice(choice: FarmChoice, action: FarmAction): FarmChoice {
  switch (action.type) {
    case 'modeChosen':
      return { ...choice, ...NOTHING, mode: action.mode };
    case 'typed': {
      const typed = action.text.slice(0, LONGEST_SEARCH);
      return typed === '' ? { ...choice, typed, search: '', offset: 0 } : { ...choice, typed };
    }
    case 'searched':
      return { ...choice, search: choice.typed.trim(), category: undefined, offset: 0 };
    case 'scopeChosen':
      return { ...choice, scope: action.scope, offset: 0 };
    case 'categoryChosen':
      return { ...choice, category: action.category, offset: 0 };
    case 'supplierChosen':
      return { ...choice, ...NOTHING, mode: 'goods', supplier: action.supplier };
    case 'paged':
      return { ...choice, offset: action.offset ?? Math.max(0, choice.offset - FARM_PAGE) };
  }
}
