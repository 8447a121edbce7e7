/*
 * Holds what the member looks at on the suppliers page, as a reducer without side effects.
 * Components send events through `SuppliersDispatch`, and each event yields a new state.
 */
import type { Dispatch } from 'react';

/** What the member looks at among the suppliers. */
export interface SuppliersState {
  view: 'saved' | 'find';
  /** The supplier whose goods are shown. */
  goodsOf?: string;
  /** The suppliers that are compared, in the order chosen. */
  compared: readonly string[];
  wasRemoved: boolean;
}

export type SuppliersEvent =
  | { type: 'viewChosen'; view: SuppliersState['view'] }
  | { type: 'goodsShown'; supplierId?: string }
  | { type: 'compared'; supplierId: string }
  | { type: 'comparisonCleared' }
  | { type: 'removed'; supplierId: string };

export type SuppliersDispatch = Dispatch<SuppliersEvent>;

const without = (ids: readonly string[], id: string) => ids.filter((one) => one !== id);

export function suppliersState(state: SuppliersState, event: SuppliersEvent): SuppliersState {
  const { compared } = state;
  // Each event starts by clearing the notice of a removal, so it lasts until the member's next
  // step; 'removed' sets it again.
  const now = { ...state, wasRemoved: false };
  switch (event.type) {
    case 'viewChosen':
      return { ...now, view: event.view };
    case 'goodsShown':
      return { ...now, goodsOf: event.supplierId };
    case 'compared': {
      const { supplierId: id } = event;
      // Works as a switch: with a and b compared, choosing a leaves b, and choosing c gives a, b,
      // c. The limit of three is kept by the cards, not here.
      return { ...now, compared: compared.includes(id) ? without(compared, id) : [...compared, id] };
    }
    case 'comparisonCleared':
      return { ...now, compared: [] };
    case 'removed':
      // Also takes the supplier out of the comparison, so its id does not linger there.
      return { ...now, compared: without(compared, event.supplierId), wasRemoved: true };
  }
}
