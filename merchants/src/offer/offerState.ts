/** Where goods are to be saved. */
export interface SaveTarget {
  toCart: boolean;
  /** The saved list that the buyer chose. */
  listId?: string;
}

/** What the buyer did on the page of an offer. */
export interface OfferState {
  /** None: the smallest order, which the server names. */
  quantity?: number;
  /** While another number is being typed. */
  typed?: string;
  /** The open panel. */
  saving?: SaveTarget;
  saved?: 'cart' | 'list';
  saveProblem?: string;
  /** The form for a price request is shown; until it is opened or hidden, it shows by itself what it holds. */
  asksForPrice?: boolean;
  /** The quantity for which the buyer has tried to ask the shop. */
  asked?: number;
  askProblem?: string;
  comparesShops?: boolean;
  showsDetails?: boolean;
}

/** What was saved or asked was so for the earlier quantity. */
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
