/** Where goods are to be saved. */
export interface SaveTarget {
  toCart: boolean;
  /** The saved list that the buyer chose. */
  listId?: string;
}

/** What the buyer did on the page of an offer. */
export interface OfferState {
  /** Left out for the smallest order, which the server names. */
  quantity?: number;
  /** The text in the field while the buyer types another number. */
  typed?: string;
  /** The open panel. */
  saving?: SaveTarget;
  saved?: 'cart' | 'list';
  saveProblem?: string;
  /** Whether the price request is open. Until the buyer opens or hides it, it is open if it holds something. */
  asksForPrice?: boolean;
  /** The quantity for which the buyer has tried to ask the shop. */
  asked?: number;
  askProblem?: string;
  comparesShops?: boolean;
  showsDetails?: boolean;
}

/** Forgets what was saved or asked, since that was for the earlier quantity. */
export const chooseQuantity = (quantity?: number): Partial<OfferState> => ({
  quantity,
  typed: undefined,
  saving: undefined,
  saved: undefined,
  saveProblem: undefined,
  asked: undefined,
  askProblem: undefined,
});

export const changeOffer = (state: OfferState, change: Partial<OfferState>): OfferState => ({ ...state, ...change });
