import { plainDigits } from '@marevo/ui';
import type { AgentCustomer, CustomerDetails } from './customerCalls';
import { searchedDetails } from './searchedDetails';

interface CustomerSearch {
  /** What the agent has typed. */
  text: string;
  /** What the list was asked for: the text, once the agent pauses. */
  term: string;
  typing: boolean;
  cursor?: string;
  /** It has begun the form of a new customer already, or is from an earlier visit: it may be about somebody else. */
  isUsed?: boolean;
}

/** The customer whose page is open. */
export interface OpenCustomer {
  show: 'customer' | 'edit' | 'delete';
  customer: AgentCustomer;
  /** The context that lets the agent see the customer's orders and payments. */
  contextId: string;
  /**
   * The context ends with its time, or with the shopping session that ran on it. After a tap ("opened"), it is renewed
   * by itself only once: otherwise an agent could act for a customer for as long as the phone lies open. One that is
   * "lent" to a shop ends with it.
   */
  contextState: 'opened' | 'lent' | 'renewing' | 'renewed';
}

export interface DirectoryState {
  search: CustomerSearch;
  /** The page of the whole list that the agent has turned to: a search leads back there once it is cleared. */
  listPage?: string;
  view: { show: 'list'; notice?: Notice } | { show: 'add'; searched: Partial<CustomerDetails> } | OpenCustomer;
}

export interface Notice {
  tone: 'success' | 'alert';
  text: string;
  /**
   * A customer who was just saved, and whose page did not open. They may stand far down in a long list, so the notice
   * has a button that opens it.
   */
  saved?: AgentCustomer;
}

export type DirectoryMove =
  | { type: 'type'; text: string }
  | { type: 'pause' }
  | { type: 'turnPage'; cursor?: string }
  /** `isMissing`: the server has found nobody. */
  | { type: 'add'; isMissing: boolean }
  | { type: 'list'; notice?: Notice }
  | { type: 'open'; customer: AgentCustomer; contextId: string }
  | { type: 'show'; part: OpenCustomer['show'] }
  | { type: 'saved'; customer: AgentCustomer }
  | { type: 'contextChanged'; contextId: string; contextState: OpenCustomer['contextState'] }
  /** The shop that ran on this context was left, and the server could not be told: the context goes on. */
  | { type: 'contextLeft'; contextId: string }
  | { type: 'deleted' };

/** Many numbers are pasted from a chat, with invisible marks around them. */
const termOf = ({ text }: CustomerSearch) => plainDigits(text).trim();

/** Whether the list on screen is what the typed text asks for. */
export const isSettled = (search: CustomerSearch) => termOf(search) === search.term;

const NO_SEARCH: CustomerSearch = { text: '', term: '', typing: false };

export const START: DirectoryState = { search: NO_SEARCH, view: { show: 'list' } };

/** For an agent who comes back from another tab. */
export const startAt = (text: string, listPage?: string): DirectoryState =>
  moveDirectory({ ...START, search: { ...NO_SEARCH, text, isUsed: true }, listPage }, { type: 'pause' });

export function moveDirectory(state: DirectoryState, move: DirectoryMove): DirectoryState {
  const { search, view } = state;
  switch (move.type) {
    case 'type':
      return { ...state, search: { ...search, text: move.text, typing: true, isUsed: undefined } };
    case 'pause': {
      const term = termOf(search);
      const cursor = term ? undefined : state.listPage;
      return { ...state, search: { ...search, term, typing: false, cursor } };
    }
    case 'turnPage':
      return {
        ...state,
        search: { ...search, cursor: move.cursor },
        listPage: search.term ? state.listPage : move.cursor,
      };
    case 'add': {
      const searched = move.isMissing && !search.isUsed ? searchedDetails(search.term) : {};
      // On a slow connection, the search may be answered only later. The next form can still begin with it.
      const isUsed = search.isUsed || Object.keys(searched).length > 0;
      return { ...state, search: { ...search, isUsed }, view: { show: 'add', searched } };
    }
    case 'list':
      return { ...state, view: { show: 'list', notice: move.notice } };
    case 'open': {
      const { customer, contextId } = move;
      // Whoever was looked for is found, or was added.
      return {
        ...state,
        search: { ...search, isUsed: true },
        view: { show: 'customer', customer, contextId, contextState: 'opened' },
      };
    }
    case 'deleted':
      return { search: NO_SEARCH, view: { show: 'list', notice: { tone: 'success', text: 'Customer deleted.' } } };
    default: {
      if (!('customer' in view)) return state;
      const moved = { ...state, view: moveCustomer(view, move) };
      // Whoever was looked for is served: the search would stand in the way of the next customer.
      const isServed = move.type === 'contextChanged' && move.contextState === 'lent';
      return isServed ? { ...moved, search: { ...NO_SEARCH, cursor: state.listPage } } : moved;
    }
  }
}

type CustomerMove = Extract<DirectoryMove, { type: 'show' | 'saved' | 'contextChanged' | 'contextLeft' }>;

function moveCustomer(view: OpenCustomer, move: CustomerMove): OpenCustomer {
  if (move.type === 'show') return { ...view, show: move.part };
  // A context that is being renewed would be awaited for ever: its answer is lost if the page opens anew.
  if (move.type === 'saved') return { ...view, show: 'customer', customer: move.customer, contextState: 'opened' };
  if (move.type === 'contextLeft') {
    const isLent = view.contextId === move.contextId && view.contextState === 'lent';
    return isLent ? { ...view, contextState: 'opened' } : view;
  }
  return { ...view, contextId: move.contextId, contextState: move.contextState };
}
