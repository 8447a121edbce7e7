/*
 * Draws a shop's buyers in three groups that can be searched: new requests, the other
 * relationships, and merchants who have no relationship yet. The caller holds the search: typing,
 * or a tap for more, hands it a whole new BuyerSearch, and the list is drawn again from what comes
 * back. findBuyers filters and sorts, and the code here cuts its results to length. A tap on a row
 * passes the buyer's id up, while adding a recent buyer goes through the BuyerWork that the card
 * shares.
 */
import { Button, IntoView, ListGroup, ListRow, SearchField, Stack, TapShield, ThemedText } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { StyleSheet, View } from 'react-native';
import { addRelationship } from '../api/calls/sellerShop';
import type { RegularBuyers, WholesaleRelationship } from '../records/RegularBuyer';
import { SupplierPhoto } from '../shared/SupplierPhoto';
import { buyerStateText, findBuyers } from './buyerState';
import type { BuyerWork } from './useBuyerWork';

interface BuyerSearch {
  /**
   * Kept as typed, spaces and capitals included; findBuyers trims and lowercases a copy for
   * itself.
   */
  words: string;
  /** How many buyers are shown. */
  count: number;
}

interface BuyerListProps {
  buyers: RegularBuyers;
  work: BuyerWork;
  search: BuyerSearch;
  /**
   * Gets words and count together: new words set the count back to 24, so a lengthened list does
   * not stay long for the next search.
   */
  onSearch: (search: BuyerSearch) => void;
  onOpen: (id: string) => void;
  /** The buyer who was opened last: the list scrolls back to them. */
  lastId: string | undefined;
  /** Leaves out regular buyers who can't have a special price. */
  activeOnly: boolean;
}

/**
 * Both the first length and the step: 24, 48, 72 and so on.
 */
const PAGE = 24;

export const FIRST_PAGE: BuyerSearch = { words: '', count: PAGE };

/** The buyers of a shop: first those who ask to be regular ones, last those who could become one. */
export function BuyerList({ buyers, work, search, onSearch, onOpen, lastId, activeOnly }: BuyerListProps) {
  const { words, count } = search;
  const { requests, others, recent } = findBuyers(buyers, { words, activeOnly });
  // One count serves relationships and recent buyers alike, so either button lengthens both.
  const more = () => onSearch({ words, count: count + PAGE });
  const row = (buyer: WholesaleRelationship) => {
    const { relationship_id: id } = buyer;
    const shown = (
      <ListRow
        key={id}
        title={buyer.buyer}
        subtitle={[buyer.buyer_area, buyerStateText(buyer)].filter(Boolean).join(' · ')}
        leading={<SupplierPhoto name={buyer.buyer} logo={buyer.logo_url} banner={buyer.banner_url} />}
        role="button"
        onPress={() => onOpen(id)}
      />
    );
    // The wrapper takes the row's place in the mapped array, so it must carry the key itself.
    return id === lastId ? <IntoView key={id}>{shown}</IntoView> : shown;
  };
  // Requests use up the count first: 3 of them leave 21 places out of 24. With 30 requests the
  // difference is -6, and a slice to -6 would show all but the last six others, so it stops at 0.
  const shownOthers = others.slice(0, Math.max(0, count - requests.length));
  return (
    <>
      <SearchField
        label="Find a buyer"
        value={words}
        onChangeText={(typed) => onSearch({ words: typed, count: PAGE })}
      />
      {requests.length > 0 && (
        <ListGroup title={`New requests (${requests.length})`}>{requests.slice(0, count).map(row)}</ListGroup>
      )}
      {shownOthers.length > 0 && (
        <ListGroup title={activeOnly ? 'Choose buyer' : 'My buyers'}>{shownOthers.map(row)}</ListGroup>
      )}
      {requests.length + others.length > count && (
        <Button block variant="secondary" onPress={more}>
          More buyers
        </Button>
      )}
      {recent.length > 0 && (
        <ListGroup title="Recent buyers to add">
          {recent.slice(0, count).map((buyer) => (
            <RecentBuyer key={buyer.merchant_id} buyer={buyer} work={work} />
          ))}
        </ListGroup>
      )}
      {recent.length > count && (
        <Button block variant="secondary" onPress={more}>
          More recent buyers
        </Button>
      )}
      {requests.length + others.length + recent.length === 0 && (
        <ThemedText tone="muted">{nobodyText(words, activeOnly)}</ThemedText>
      )}
      <TapShield key={buyers.buyers_without_relationship.length} />
    </>
  );
}

/**
 * Spaces alone count as no search, just as they do in findBuyers.
 */
function nobodyText(words: string, activeOnly: boolean): string {
  if (words.trim()) return 'No matching buyers.';
  return activeOnly ? 'No active buyers yet.' : 'Buyers appear here when they ask to trade with you or send an order.';
}

interface RecentBuyerProps {
  buyer: RegularBuyers['buyers_without_relationship'][number];
  work: BuyerWork;
}

function RecentBuyer({ buyer, work }: RecentBuyerProps) {
  const { merchant_id: id, business_name: name, buyer_area, logo_url, banner_url } = buyer;
  // Answers both questions below: gone from this group means added, still in it means unchanged
  // since the tap.
  const isThere = (now: RegularBuyers) => now.buyers_without_relationship.some(({ merchant_id }) => merchant_id === id);
  // The id in the name ties the loading state to one row; with a shared name, every recent buyer's
  // button would show as loading.
  const add = () =>
    work.write({
      name: `add ${id}`,
      sends: id,
      send: () => addRelationship(id),
      isDone: (now) => !isThere(now),
      isAsSeen: isThere,
      changedText: DECIDE_AGAIN,
    });
  return (
    <View style={styles.recent}>
      <SupplierPhoto name={name} logo={logo_url} banner={banner_url} />
      <Stack gap={2} style={styles.words}>
        <View>
          <ThemedText variant="subheading">{name}</ThemedText>
          {buyer_area && <ThemedText tone="muted">{buyer_area}</ThemedText>}
        </View>
        <Button
          size="sm"
          variant="secondary"
          about={name}
          disabled={work.isLocked}
          loading={work.running === `add ${id}`}
          onPress={() => void add()}
        >
          Add as regular buyer
        </Button>
      </Stack>
    </View>
  );
}

const styles = StyleSheet.create({
  recent: { flexDirection: 'row', gap: 12, padding: 16 },
  words: { flex: 1 },
});
