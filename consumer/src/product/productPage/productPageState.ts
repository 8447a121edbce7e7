import type { CustomizationValue } from '@marevo/ui';

/** What the buyer has set for one offer. */
export interface Wanted {
  quantity: number;
  /** The number of items as typed, where large numbers are bought. */
  typed: string;
  choices: CustomizationValue;
}

export const NOTHING_SET: Wanted = { quantity: 1, typed: '1', choices: {} };

export interface ProductPageState {
  /** Empty until the product has been read, unless the page was opened for one offer. */
  selectedId: string;
  isComparing: boolean;
  showsReviews: boolean;
  wanted: Record<string, Wanted | undefined>;
  /** The offer that was put into the cart last, unless the buyer has changed something since. */
  addedId?: string;
  isSaved: boolean;
  error?: string;
  assistantFailed: boolean;
}

export type ProductPageAction =
  | { type: 'offerFound' | 'shopChosen' | 'added'; offerId: string }
  | { type: 'variantChosen'; offerId?: string; quantity?: number }
  | { type: 'wantedChanged'; offerId: string; change: Partial<Wanted> }
  | {
      type:
        | 'comparisonToggled'
        | 'reviewsToggled'
        | 'addStarted'
        | 'additionPast'
        | 'saved'
        | 'askStarted'
        | 'askFailed';
    }
  | { type: 'failed'; text: string };

/** `quantity` is how many the buyer wanted in the size or colour before. */
export const startState = (offerId = '', quantity?: number): ProductPageState => ({
  selectedId: offerId,
  isComparing: false,
  showsReviews: false,
  wanted: quantity ? { [offerId]: { ...NOTHING_SET, quantity, typed: String(quantity) } } : {},
  isSaved: false,
  assistantFailed: false,
});

export function productPageState(state: ProductPageState, action: ProductPageAction): ProductPageState {
  switch (action.type) {
    case 'offerFound':
      return { ...state, selectedId: action.offerId };
    case 'shopChosen': {
      const isSame = action.offerId === state.selectedId;
      const error = isSame ? state.error : undefined;
      return { ...state, selectedId: action.offerId, isComparing: false, error };
    }
    case 'variantChosen': {
      const { isSaved, showsReviews } = state;
      return { ...startState(action.offerId, action.quantity), isSaved, showsReviews };
    }
    case 'comparisonToggled':
      return { ...state, isComparing: !state.isComparing };
    case 'reviewsToggled':
      return { ...state, showsReviews: !state.showsReviews };
    case 'wantedChanged': {
      const { offerId, change } = action;
      const wanted = { ...state.wanted, [offerId]: { ...NOTHING_SET, ...state.wanted[offerId], ...change } };
      return { ...state, wanted, addedId: undefined };
    }
    case 'addStarted':
      return { ...state, error: undefined };
    case 'added':
      return { ...state, error: undefined, addedId: action.offerId };
    case 'additionPast':
      return { ...state, addedId: undefined };
    case 'saved':
      return { ...state, error: undefined, isSaved: true };
    case 'failed':
      return { ...state, error: action.text };
    case 'askStarted':
      return { ...state, assistantFailed: false };
    case 'askFailed':
      return { ...state, assistantFailed: true };
  }
}
