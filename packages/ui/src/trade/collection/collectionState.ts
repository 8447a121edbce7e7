import { type CollectionSort, PAGE, type SellerCollectionQuery } from './collectionPage';

/** What the seller looks at, and has chosen to change. */
export interface CollectionState {
  /** The open category; absent at the top. */
  node?: string;
  typed: string;
  /** "all" for any. */
  status: string;
  sort: CollectionSort;
  layout: 'grid' | 'list';
  /** The seller has asked for the items, in a list that begins with categories. */
  showsAll: boolean;
  /** In a plain stock list: the seller has asked to choose items for a change. */
  isChoosing: boolean;
  /** The first item of the page. */
  offset: number;
  /** How often the seller has turned to another page of this view. */
  turns: number;
  /** The items that the seller has ticked, in that order. */
  chosen: readonly string[];
  /** Every item that matches is chosen, on all pages. */
  isAllChosen: boolean;
  /** The change to make, and what it asks for; empty texts for none. */
  action: string;
  value: string;
  /** Why the last tap on an item chose nothing. */
  refusal?: string;
}

export type CollectionAction =
  /** Without a node: back to the top. */
  | { type: 'categoryOpened'; node?: string }
  | { type: 'typed'; text: string; everywhere: boolean }
  | { type: 'statusChosen'; status: string; everywhere: boolean }
  | { type: 'choosingToggled' }
  | { type: 'showAllToggled' }
  | { type: 'sorted'; sort: CollectionSort }
  | { type: 'laidOut'; layout: CollectionState['layout'] }
  | { type: 'pageTurned'; by: 1 | -1 }
  /** The list is shorter than it was. */
  | { type: 'cutShort'; offset: number }
  | { type: 'itemToggled'; id: string }
  | { type: 'allChosen' }
  | { type: 'choiceCleared' }
  | { type: 'changeChosen'; action: string }
  | { type: 'valueGiven'; value: string }
  /** Nothing can be changed any more, at least for now. */
  | { type: 'bulkEnded' };

const MOST_CHOSEN = 500;

const NOTHING_CHOSEN = { chosen: [], isAllChosen: false, refusal: undefined };

/** Another view of the list begins with its first page, and with nothing chosen. */
const FRESH_VIEW = { ...NOTHING_CHOSEN, showsAll: false, offset: 0, turns: 0 };

export function startCollection(start: Partial<CollectionState>): CollectionState {
  return {
    typed: '',
    status: 'all',
    sort: 'newest',
    layout: 'grid',
    isChoosing: false,
    action: '',
    value: '',
    ...FRESH_VIEW,
    ...start,
  };
}

export function collectionState(state: CollectionState, action: CollectionAction): CollectionState {
  switch (action.type) {
    case 'categoryOpened':
      return { ...state, ...FRESH_VIEW, node: action.node };
    case 'typed':
      return { ...state, ...FRESH_VIEW, typed: action.text, node: action.everywhere ? undefined : state.node };
    case 'statusChosen':
      return { ...state, ...FRESH_VIEW, status: action.status, node: action.everywhere ? undefined : state.node };
    case 'choosingToggled':
      return { ...state, ...FRESH_VIEW, isChoosing: !state.isChoosing, action: '', value: '', layout: 'list' };
    case 'showAllToggled':
      return { ...state, showsAll: !state.showsAll, offset: 0 };
    case 'sorted':
      return { ...state, sort: action.sort, offset: 0 };
    case 'laidOut':
      return { ...state, layout: action.layout };
    case 'pageTurned':
      return { ...state, offset: Math.max(0, state.offset + action.by * PAGE), turns: state.turns + 1 };
    case 'cutShort':
      return { ...state, offset: action.offset };
    case 'itemToggled':
      return toggled(state, action.id);
    case 'allChosen':
      return { ...state, ...NOTHING_CHOSEN, isAllChosen: true };
    case 'choiceCleared':
      return { ...state, ...NOTHING_CHOSEN };
    case 'changeChosen':
      return { ...state, action: action.action, value: '' };
    case 'valueGiven':
      return { ...state, value: action.value };
    case 'bulkEnded':
      return { ...state, ...NOTHING_CHOSEN, action: '', value: '' };
  }
}

function toggled(state: CollectionState, id: string): CollectionState {
  const { chosen, isAllChosen } = state;
  if (isAllChosen) return state;
  if (chosen.includes(id)) return { ...state, refusal: undefined, chosen: chosen.filter((one) => one !== id) };
  if (chosen.length >= MOST_CHOSEN) {
    return { ...state, refusal: 'Select at most 500 individual items, or select all matching.' };
  }
  return { ...state, refusal: undefined, chosen: [...chosen, id] };
}

/** The search words and the status by which the server narrows the list. */
const filters = ({ typed, status }: CollectionState) => ({
  ...(typed.trim() && { q: typed.trim() }),
  ...(status !== 'all' && { status }),
});

export function collectionQuery(state: CollectionState, scope?: string): SellerCollectionQuery {
  const { node, sort, offset } = state;
  return {
    offset: String(offset),
    limit: String(PAGE),
    sort,
    ...(node && { node }),
    ...filters(state),
    ...(scope && { scope }),
  };
}

/** The chosen items, for a change. */
export function chosenItems(state: CollectionState, scope?: string) {
  if (!state.isAllChosen) return { ids: [...state.chosen] };
  return { matching: { node: state.node ?? null, ...filters(state), ...(scope && { scope }) } };
}
