import type { CompareChoice } from '../../records/assets/AssetListing';
import { toggleMotorSelection } from '../facts/compareChoices';
import type { MotorFilters } from '../motorFilters';
import type { PropertyFilters } from '../propertyFilters';

export type MarketFilters = MotorFilters & PropertyFilters;

/** What the user has opened on the screen. */
interface OpenParts {
  filters: boolean;
  moreFilters: boolean;
  groups: boolean;
}

export interface MarketState {
  /** What the controls show. It counts from the next search on. */
  edited: MarketFilters;
  /** What the results are searched by. */
  applied: MarketFilters;
  offset: number;
  open: OpenParts;
  /** What must be put right in the filters before a search with them. */
  problem?: string;
  /** Taps on cards choose them for a comparison. */
  isComparing: boolean;
  choices: CompareChoice[];
  /**
   * How often results were asked for, and how often refused. Each time the page scrolls to the results, or the reason.
   */
  searches: number;
  refusals: number;
}

type MarketAction =
  | { type: 'edited'; change: Partial<MarketFilters> }
  | { type: 'applied'; filters: MarketFilters }
  | { type: 'refused'; problem: string }
  | { type: 'paged'; offset: number }
  | { type: 'toggled'; part: keyof OpenParts }
  | { type: 'comparingToggled' }
  | { type: 'chosen'; choice: CompareChoice };

export function marketState(state: MarketState, action: MarketAction): MarketState {
  const { open, searches, refusals } = state;
  switch (action.type) {
    case 'edited':
      return { ...state, edited: { ...state.edited, ...action.change } };
    case 'applied': {
      const { filters } = action;
      const next = { edited: filters, applied: filters, offset: 0, problem: undefined };
      return { ...state, ...next, open: { ...open, filters: false }, searches: searches + 1 };
    }
    case 'refused':
      return { ...state, problem: action.problem, open: { ...open, filters: true }, refusals: refusals + 1 };
    case 'paged':
      return { ...state, offset: action.offset, searches: searches + 1 };
    case 'toggled':
      return { ...state, open: { ...open, [action.part]: !open[action.part] } };
    case 'comparingToggled':
      return { ...state, isComparing: !state.isComparing };
    case 'chosen':
      return { ...state, choices: toggleMotorSelection(state.choices, action.choice) };
  }
}
