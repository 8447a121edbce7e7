/*
 * Lists what the customer sells in one vertical, a page at a time, and leads from there to
 * selling, offers and visits. The offset is the state that drives it: it is part of the query's
 * key and of the request, so changing it brings another page. Loading, failure, emptiness and
 * being offline are shown separately, and listings already received can remain visible beside a
 * failure.
 */
import {
  Button,
  Card,
  DiscoveryPhoto,
  EmptyState,
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Row,
  Screen,
  Stack,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { getSellingList } from '../../api/calls/assetSelling';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { SellerAssetSummary } from '../../records/assets/SellerAssetListing';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { motorPrice } from '../facts/motorPrice';
import { motorListingState } from '../sellingWords/listingState';

/**
 * The step between offsets. With 45 listings the pages start at 0, 20 and 40, and at 40 there is
 * no button for more since 45 is not above 60. The request does not carry this number, so it must
 * agree with the page size that getSellingList works with, or listings would be skipped or
 * repeated.
 */
const PAGE = 20;

/**
 * The keys are the verticals themselves and the lookup has no fallback, so a new vertical needs an
 * entry here.
 */
const WORDS = {
  MOTORS: {
    title: 'Vehicles I am selling',
    sell: 'Sell a vehicle',
    manage: 'Manage vehicle',
    more: 'More vehicles',
    empty: 'No vehicles on this page',
  },
  PROPERTY: {
    title: 'Properties I am selling',
    sell: 'Sell a property',
    manage: 'Manage property',
    more: 'More properties',
    empty: 'No properties on this page',
  },
};

/** What the customer sells, from the drafts to what is sold. */
export function MotorSellingList({ vertical }: { vertical: AssetVertical }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [offset, setOffset] = useState(0);
  // Both vertical and offset belong in the key. Without the offset, pages would share one cached
  // answer.
  const query = usePolledQuery({
    queryKey: ['motor-selling-list', vertical, offset],
    queryFn: () => getSellingList(vertical, offset),
    isPaused: true,
  });
  const { data, online, isPending, isError } = query;
  const words = WORDS[vertical];
  // An empty array also stands for data that has not arrived. That is why the empty message checks
  // data as well, and stays away when the request failed.
  const listings = data?.listings ?? [];
  // No listing id is passed, so these open for the whole vertical.
  const open = (section: 'offers' | 'visits') => navigation.push('AssetWorkspace', { vertical, section });
  return (
    <Screen title={words.title} width="reading">
      {/* Another page begins at its top. */}
      <IntoView key={offset}>
        <Button block icon="plus" onPress={() => navigation.push('AssetSell', { vertical })}>
          {words.sell}
        </Button>
      </IntoView>
      {isError && <LoadError {...failureOf(query, listings.length > 0)} />}
      {online && isPending && <LoadingSkeleton shape="cards" label="Loading your listings" />}
      {data && listings.length === 0 && !isError && <EmptyState icon="tag" title={words.empty} />}
      {listings.map((listing) => (
        <ListingCard
          key={listing.listing_id}
          listing={listing}
          manage={words.manage}
          onPress={() => navigation.push('AssetSell', { vertical, listingId: listing.listing_id })}
        />
      ))}
      <Row gap={2} evenButtons>
        {offset > 0 && (
          <Button variant="secondary" onPress={() => setOffset(Math.max(0, offset - PAGE))}>
            Previous
          </Button>
        )}
        {data && data.total > offset + PAGE && (
          <Button variant="secondary" disabled={!online} onPress={() => setOffset(offset + PAGE)}>
            {words.more}
          </Button>
        )}
        <Button variant="secondary" onPress={() => open('offers')}>
          My offers
        </Button>
        <Button variant="secondary" onPress={() => open('visits')}>
          My visits
        </Button>
      </Row>
      {!online && <InlineAlert tone="warning">Connect to see current listings.</InlineAlert>}
    </Screen>
  );
}

interface ListingCardProps {
  listing: SellerAssetSummary;
  /**
   * Label for a listing that is past its unfinished states. The card replaces it with "Continue
   * listing" for the others.
   */
  manage: string;
  onPress: () => void;
}

function ListingCard({ listing, manage, onPress }: ListingCardProps) {
  const { title, state, asking_price, currency, media } = listing;
  // The first photo stands for the listing. Missing media and an empty list both give undefined,
  // and the card then leaves the picture out.
  const photo = media?.[0]?.storage_key;
  // A rejected listing counts as unfinished, like a draft. This changes the label alone: the
  // button opens the same screen either way.
  const isUnfinished = state === 'DRAFT' || state === 'REJECTED';
  return (
    <Card>
      <Stack gap={3}>
        {photo && (
          <DiscoveryPhoto
            uri={photo}
            baseUrl={getApiBaseUrl()}
            resizeMode="cover"
            accessible={false}
            style={styles.photo}
          />
        )}
        <Stack gap={1}>
          <ThemedText variant="subheading">{title}</ThemedText>
          <ThemedText tone="muted">{`${motorListingState(state)} · ${motorPrice(asking_price, currency)}`}</ThemedText>
        </Stack>
        <Button variant="secondary" about={title} onPress={onPress}>
          {isUnfinished ? 'Continue listing' : manage}
        </Button>
      </Stack>
    </Card>
  );
}

/**
 * The fixed height keeps pictures equally tall whatever their proportions; with resizeMode "cover"
 * the excess is cropped.
 */
const styles = StyleSheet.create({ photo: { width: '100%', height: 150, borderRadius: TOKENS.radius.md } });
