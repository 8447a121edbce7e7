import { SearchField, Stack } from '@marevo/ui';
import { type ReactNode, useReducer } from 'react';
import { AreaChoice } from './AreaChoice';
import { browserState, type GoodsKind, startBrowsing } from './browserState';
import { CategoryChoice } from './CategoryChoice';
import { GoodsFound } from './GoodsFound';
import { StockAlertsPanel } from './StockAlertsPanel';
import { useSectorGoods } from './useSectorGoods';

interface WholesaleSectorBrowserProps {
  kind: GoodsKind;
  initialSearch?: string;
  shortcuts?: ReactNode;
}

const SEARCH_LABEL: Record<GoodsKind, string> = {
  ALL: 'What do you want to buy?',
  HEALTH: 'Find medicines or health products',
  PARTS: 'Find part by name, number or vehicle',
};

/** One kind of goods: searched, by category, narrowed, page by page. */
export function WholesaleSectorBrowser({ kind, initialSearch, shortcuts }: WholesaleSectorBrowserProps) {
  const [state, dispatch] = useReducer(browserState, { search: initialSearch, kind }, startBrowsing);
  const goods = useSectorGoods(state, kind);
  const part = { state, dispatch, goods, kind };
  return (
    <Stack>
      <SearchField
        label={SEARCH_LABEL[kind]}
        value={state.typed}
        onChangeText={(text) => dispatch({ type: 'typed', text })}
        onSubmit={goods.submitSearch}
        testID="wholesale-search"
      />
      {state.typed === '' && state.categoryId === state.root && shortcuts}
      <AreaChoice {...part} />
      {state.typed === '' && <CategoryChoice {...part} />}
      <GoodsFound {...part} />
      {!goods.isAssisted && kind !== 'HEALTH' && <StockAlertsPanel {...part} />}
    </Stack>
  );
}
