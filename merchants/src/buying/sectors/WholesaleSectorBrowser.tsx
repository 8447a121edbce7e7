/*
 * Holds the state of one browser and hands it, with the goods read for it, to the parts of the
 * page. Each part dispatches actions; the reducer makes the next state, useSectorGoods reads what
 * it calls for, and all parts are drawn again. Typing hides the categories and shortcuts, and
 * clearing the words brings them back.
 */
import { PageScrollContext, SearchField, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useContext, useReducer } from 'react';
import { ScopeButtons } from '../offers/ScopeButtons';
import type { BrowserPart } from './BrowserPart';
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

/**
 * A Record over GoodsKind, so a new kind does not compile until it has a label.
 */
const SEARCH_LABEL: Record<GoodsKind, string> = {
  ALL: 'What do you want to buy?',
  HEALTH: 'Find medicines or health products',
  PARTS: 'Find part by name, number or vehicle',
};

/** Finds goods of one kind by words, category and filters, page by page. */
export function WholesaleSectorBrowser({ kind, initialSearch, shortcuts }: WholesaleSectorBrowserProps) {
  // The starting state is made once, on the first draw. A later change of kind or initialSearch
  // does not reset it, which is why WholesaleSectors gives the browser a new key when it switches
  // to health stock.
  const [state, dispatch] = useReducer(browserState, { search: initialSearch, kind }, startBrowsing);
  const goods = useSectorGoods(state, kind);
  const part = { state, dispatch, goods, kind };
  // The last step of the path other than the chosen category is its parent. Until the level is
  // read this is undefined, and going back then leads to the root.
  const above = goods.level.data?.breadcrumb.filter(({ id }) => id !== state.categoryId).at(-1);
  const { goTo } = useContext(PageScrollContext);
  /** Back clears the search or goes up one category, and scrolls to the top, where that shows. */
  const goBack = () => {
    // Typing resets the category to the root, so at the root the only thing left for Back to undo
    // is the search.
    if (state.categoryId === state.root) dispatch({ type: 'typed', text: '' });
    else dispatch({ type: 'categoryChosen', id: above?.id });
    goTo(0);
  };
  // If another screen has made this search, Back leads to that screen.
  const isOwnSearch = state.typed !== '' && state.typed !== initialSearch;
  // The focus hook stands first because it must run on every draw; behind the other conditions it
  // could be skipped. If another screen passed in sugar, Back is left alone until the buyer
  // changes the words or opens a category.
  useBackCloses(useIsFocused() && (isOwnSearch || state.categoryId !== state.root) && goBack);
  return (
    <Stack>
      <SearchField
        label={SEARCH_LABEL[kind]}
        value={state.typed}
        onChangeText={(text) => dispatch({ type: 'typed', text })}
        onSubmit={() => {
          // Submits the words, after which the count of searches goes up, so that GoodsFound sees
          // a new search even if the words are the same.
          goods.submitSearch();
          dispatch({ type: 'searched' });
        }}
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

/** Says for which town goods are shown, and lets the buyer look everywhere. */
function AreaChoice({ state: { scope }, dispatch, goods: { level, isReady, isAssisted } }: BrowserPart) {
  // The level also tells which scope was really used. If local was asked for and all came back,
  // the note below explains why.
  const city = level.data?.buyer_city;
  const who = isAssisted ? 'your Agent area' : 'your business';
  const place = isAssisted ? 'Agent area' : 'Buying for';
  const anywhere = isAssisted ? 'All areas' : 'Buying for your business';
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{city ? `${place}: ${city}` : anywhere}</ThemedText>
      {isReady && scope === 'local' && level.data?.scope === 'all' && (
        <ThemedText variant="bodySmall" tone="muted">{`Showing all areas because ${who} has no city.`}</ThemedText>
      )}
      <ScopeButtons scope={scope} onChoose={(chosen) => dispatch({ type: 'scopeChosen', scope: chosen })} />
    </Stack>
  );
}
