/*
 * Looks for spare parts in shops and among people, and shows both results on one screen. Typed
 * words stay apart from the search until the user submits them, while a town or a part type goes
 * into it at once. Both queries are built from that one search, so they share words, town and
 * type. Submitting, or closing the type chooser, also grows a counter that brings the results into
 * view. From either list the user can open one part, or go on to a longer list with the same
 * search.
 */
import {
  Button,
  InlineAlert,
  IntoView,
  Row,
  Screen,
  Stack,
  TextInput,
  useNetworkStatus,
  useReplacing,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { MarketListingCard } from '../../search/cards/MarketListingCard';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { useSearchAll } from '../../search/useSearchAll';
import { PartsSource } from './PartsSource';
import { PartTypes } from './PartTypes';
import { type PartsSearch, peoplePartsQuery, SHOWN_PARTS, shopPartsQuery } from './partsQueries';
import { ShopPartCard } from './ShopPartCard';

/**
 * These only set the first state. New values given to a mounted screen don't change its search.
 */
interface MotorsPartsEntryProps {
  initialTerm: string;
  initialCity?: string;
  initialCategory?: string;
}

/** Spare parts from shops and from people at once. */
export function MotorsPartsEntry({ initialTerm, initialCity, initialCategory }: MotorsPartsEntryProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  const [words, setWords] = useState(initialTerm);
  const field = useReplacing({ value: words, onChangeText: setWords });
  const [search, setSearch] = useState<PartsSearch>({
    q: initialTerm,
    categoryId: initialCategory,
    cityId: initialCity,
  });
  // The types start open only if neither words nor a type were given. A town alone leaves them
  // open.
  const [isChoosing, setChoosing] = useState(initialTerm === '' && initialCategory === undefined);
  /** The last type chosen at the top. Its own types are shown again for the next choice. */
  const [topType, setTopType] = useState<string>();
  /** Grows whenever the user is done with the search, and wants to see what was found. */
  const [looks, setLooks] = useState(0);
  const shops = useQuery(shopPartsQuery(search));
  const people = useQuery(peoplePartsQuery(search));
  // Merges into the latest search, so two changes in a row both count. A key given as undefined
  // clears that filter.
  const change = (part: Partial<PartsSearch>) => setSearch((now) => ({ ...now, ...part }));
  // The counter grows even if the types are already hidden, so searching for the same words again
  // still leads to the results.
  const showFound = () => {
    setChoosing(false);
    setLooks(looks + 1);
  };
  const find = () => {
    Keyboard.dismiss();
    // Only the search gets the trimmed words: ' brake pads ' is searched as 'brake pads', while
    // this leaves the field as typed.
    change({ q: words.trim() });
    showFound();
  };
  const allMarkets = useSearchAll(search.q, search.cityId);
  // Dropping the type widens a search only if words remain to search by. Otherwise the shops offer
  // the search of all markets instead, and the people's list offers nothing wider.
  const allTypes =
    search.q && search.categoryId
      ? { label: 'Search all spare parts', onPress: () => change({ categoryId: undefined }) }
      : undefined;
  // Carries the search in use, not words still being typed, so the longer list matches what is
  // shown here.
  const more = { presentation: 'MOTORS', ...search };

  // Choosing a type changes the search but doesn't hide the types; that waits for onClose.
  // PartTypes is unmounted while hidden, so the last top type is kept in this component. Shop
  // parts are cut to SHOWN_PARTS, while people's items are all shown as they came.
  return (
    <Screen
      title="Spare parts"
      testID="motors-parts-entry"
      actions={
        <Button
          variant="secondary"
          size="sm"
          testID="motors-parts-sell"
          onPress={() => navigation.navigate('Sell', { presentation: 'MOTORS' })}
        >
          Sell my spare part
        </Button>
      }
    >
      <Stack gap={3}>
        <Row gap={2} align="flex-end">
          <View style={styles.field}>
            <TextInput
              label="What part do you need?"
              placeholder="e.g. brake pads"
              {...field}
              onSubmitEditing={find}
              returnKeyType="search"
            />
          </View>
          <Button icon="search" onPress={find}>
            Find parts
          </Button>
        </Row>
        <Row wrap gap={2} align="flex-start">
          <ShoppingArea value={search.cityId} onChange={(cityId) => change({ cityId })} />
          <Button
            variant="secondary"
            size="sm"
            expanded={isChoosing}
            onPress={isChoosing ? showFound : () => setChoosing(true)}
          >
            {isChoosing ? 'Hide part types' : search.categoryId ? 'Change part type' : 'Choose part type'}
          </Button>
        </Row>
      </Stack>
      {isChoosing && (
        <PartTypes
          topId={topType}
          onTop={setTopType}
          onChoose={(categoryId) => change({ categoryId })}
          onClose={showFound}
        />
      )}
      <InlineAlert tone="warning">
        Check the part number, size and vehicle details before buying. Matching words do not guarantee a fit.
      </InlineAlert>
      {!online && <InlineAlert tone="warning">Connect to check current prices and availability.</InlineAlert>}
      <IntoView on={looks} reach={FIRST_ROW}>
        <PartsSource
          from="shops"
          query={shops}
          cards={({ listings }) =>
            listings.slice(0, SHOWN_PARTS).map((part) => (
              <ShopPartCard
                key={part.merchant_product_id}
                part={part}
                onPress={() =>
                  navigation.navigate('ProductDetail', {
                    productId: part.product_id,
                    merchantProductId: part.merchant_product_id,
                  })
                }
              />
            ))
          }
          onMore={() => navigation.navigate('Listings', { ...more, title: 'Spare parts from shops' })}
          words={search.q}
          wider={allTypes ?? allMarkets}
        />
      </IntoView>
      <PartsSource
        from="people"
        query={people}
        cards={({ items }) =>
          items.map((item) => (
            <MarketListingCard
              key={item.listing_id}
              listing={item}
              onPress={() => navigation.navigate('UsedListing', { listingId: item.listing_id })}
            />
          ))
        }
        onMore={() => navigation.navigate('Used', { ...more, title: 'Parts from people' })}
        words={search.q}
        wider={allTypes}
      />
    </Screen>
  );
}

/** The height of the heading and of the first parts with picture, name and price. */
const FIRST_ROW = 400;

/**
 * The field takes the width that the button leaves, and minWidth 0 lets it shrink on a narrow
 * screen instead of pushing the button out.
 */
const styles = StyleSheet.create({ field: { flex: 1, minWidth: 0 } });
