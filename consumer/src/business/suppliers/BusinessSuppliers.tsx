/*
 * Loads the suppliers and the market options, then shows one of two tabs: the saved suppliers or
 * the search. Both reads go through OpenedReads, which passes their results to the function that
 * draws the tabs.
 */
import { Stack, Tabs } from '@marevo/ui';
import { useReducer } from 'react';
import { OpenedReads } from '../market/OpenedReads';
import { useMarketOptions } from '../market/useMarketOptions';
import type { BusinessPageProps } from '../workspace/BusinessPageProps';
import { FindSupplies } from './FindSupplies';
import { SupplierList } from './SupplierList';
import { type SuppliersState, suppliersState } from './suppliersState';
import { useSuppliers } from './useSupplierWrites';
import { useSupplySearch } from './useSupplySearch';

const VIEWS = [
  { key: 'saved', label: 'My suppliers' },
  { key: 'find', label: 'Find what we need' },
];

/** From whom the business buys, and where it finds what it needs. */
export function BusinessSuppliers({ startFind }: BusinessPageProps) {
  // startFind picks the first tab only; later the reducer decides. The state sits above the tabs,
  // so the compared suppliers aren't lost with the list when the other tab is opened.
  const [state, dispatch] = useReducer(suppliersState, {
    view: startFind ? 'find' : 'saved',
    compared: [],
    wasRemoved: false,
  });
  // Called here and not in FindSupplies, which is unmounted on the other tab: what the user typed
  // and found would go with it.
  const search = useSupplySearch();
  return (
    <OpenedReads
      first={useSuppliers()}
      second={useMarketOptions()}
      waiting="Getting your suppliers…"
      failed="Could not open suppliers. Try again."
    >
      {(suppliers, options) => (
        <Stack>
          <Tabs
            accessibilityLabel="Suppliers"
            tabs={VIEWS}
            active={state.view}
            onChange={(view) => dispatch({ type: 'viewChosen', view: view as SuppliersState['view'] })}
          />
          {state.view === 'find' ? (
            <FindSupplies options={options} search={search} />
          ) : (
            <SupplierList suppliers={suppliers} state={state} dispatch={dispatch} />
          )}
        </Stack>
      )}
    </OpenedReads>
  );
}
