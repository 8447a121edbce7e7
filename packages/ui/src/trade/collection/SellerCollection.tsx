import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { SearchField } from '../../controls/inputs/SearchField';
import { Tabs } from '../../controls/tabs/Tabs';
import { ThemedText } from '../../controls/text/ThemedText';
import { countOf } from '../../format/countOf';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { Spinner } from '../../states/Spinner';
import { BulkCard } from './bulk/BulkCard';
import { CollectionItems } from './CollectionItems';
import { CollectionPath } from './CollectionPath';
import { CollectionTiles } from './CollectionTiles';
import type { SellerCollectionProps } from './SellerCollectionProps';
import { SimpleTools } from './SimpleTools';
import { SortAndLayout } from './SortAndLayout';
import { type SellerList, useSellerCollection } from './useSellerCollection';

/** A seller's goods: searched, by category, page by page, and changed many at once. */
export function SellerCollection(props: SellerCollectionProps) {
  const { contextKey, cacheScope, scope } = props;
  // Another list starts afresh, without the search words and the chosen items of this one.
  return <Collection key={JSON.stringify([contextKey, cacheScope, scope])} {...props} />;
}

function Collection(props: SellerCollectionProps) {
  const list = useSellerCollection(props);
  const { state, browse, isSimple, contextKey, statusFilters, testID } = list;
  return (
    <Stack testID={testID}>
      <HistoryNotice list={list} />
      {isSimple && <SimpleTools list={list} />}
      <CollectionPath list={list} />
      <CollectionTiles list={list} />
      {!isSimple && (
        <SearchField
          label="Search"
          placeholder={SEARCHED_BY_BARCODE.includes(contextKey) ? 'Name or barcode' : 'Name'}
          value={state.typed}
          onChangeText={(text) =>
            browse({ type: 'typed', text, everywhere: contextKey === 'STORE' && text.trim() !== '' })
          }
          testID="collection-search"
        />
      )}
      <Tabs
        variant="pill"
        accessibilityLabel="Status"
        tabs={[{ key: 'all', label: 'All' }, ...statusFilters].map((tab) => ({
          ...tab,
          testID: `collection-status-${tab.key}`,
        }))}
        active={state.status}
        onChange={(status) => browse({ type: 'statusChosen', status, everywhere: isSimple })}
      />
      {(!isSimple || state.isChoosing) && <SortAndLayout list={list} />}
      <BulkCard list={list} />
      <ShowAll list={list} />
      <LoadState list={list} />
      <CountLine list={list} />
      <CollectionItems list={list} />
      <PageButtons list={list} />
      {/* Stands below the goods, so that it moves none of them when it appears. */}
      {isSimple && !list.online && (
        <InlineAlert tone="warning">
          No internet. Showing saved stock, not live counts. Connect to make changes.
        </InlineAlert>
      )}
    </Stack>
  );
}

const SEARCHED_BY_BARCODE = ['STORE', 'MENU', 'OFFERS'];

function HistoryNotice({ list: { frame, label, bulk } }: { list: SellerList }) {
  if (!frame?.historyOnly) return null;
  const may = bulk.isOn
    ? 'Only the displayed removal actions are available.'
    : 'These records are read-only for your role or business.';
  return <InlineAlert>{`${label}: historical listings only. New selling is unavailable here. ${may}`}</InlineAlert>;
}

/** Switches between categories and their items, in a list that begins with categories. */
function ShowAll({ list: { leadsByTiles, state, dispatch, isSimple, bulk } }: { list: SellerList }) {
  if (!leadsByTiles) return null;
  return (
    <Button
      variant="secondary"
      disabled={bulk.isBusy || state.chosen.length > 0 || state.isAllChosen || bulk.preview !== undefined}
      onPress={() => dispatch({ type: 'showAllToggled' })}
      testID="collection-show-all-products"
    >
      {state.showsAll ? 'Browse categories' : isSimple ? 'See all products' : 'View all products here'}
    </Button>
  );
}

function LoadState({ list: { read, page, isSimple } }: { list: SellerList }) {
  if (read.isError) {
    return (
      <InlineAlert
        tone="alert"
        action={{ label: 'Try again', loading: read.isFetching, onPress: () => void read.refetch() }}
      >
        {isSimple
          ? 'Could not load your products.'
          : read.error instanceof Error
            ? errorMessage(read.error)
            : 'Could not load.'}
      </InlineAlert>
    );
  }
  if (page) return null;
  return (
    <Row gap={2}>
      <Spinner />
      <ThemedText tone="muted">Loading…</ThemedText>
    </Row>
  );
}

function CountLine({ list: { page, pages, current, state } }: { list: SellerList }) {
  if (!page) return null;
  const place = pages > 1 ? ` · page ${current} of ${pages}` : '';
  const line = (
    <ThemedText variant="bodySmall" tone="muted" testID="collection-count">
      {page.total === 0 ? 'Nothing here yet.' : countOf(page.total, 'item') + place}
    </ThemedText>
  );
  // The button that turns the page stands at its end, so the top of the next page is brought into view.
  return state.turns > 0 ? <IntoView key={state.turns}>{line}</IntoView> : line;
}

function PageButtons({ list: { page, pages, current, isTileView, dispatch } }: { list: SellerList }) {
  if (!page || pages === 1 || isTileView) return null;
  return (
    <Row justify="space-between">
      <Button
        variant="secondary"
        disabled={current === 1}
        onPress={() => dispatch({ type: 'pageTurned', by: -1 })}
        testID="collection-prev"
      >
        Previous
      </Button>
      <ThemedText>{`${current} / ${pages}`}</ThemedText>
      <Button
        variant="secondary"
        disabled={current === pages}
        onPress={() => dispatch({ type: 'pageTurned', by: 1 })}
        testID="collection-next"
      >
        Next
      </Button>
    </Row>
  );
}
