/*
 * Turns one reply of the server into a title, a switch for closed restaurants, rows and a button
 * for more. The reply is filtered first and then cut to the number of rows in the state, so "more"
 * counts restaurants that pass the filter. The switch, the filter and the empty message depend on
 * `isFresh`, because an old reply can't tell who is open. Taps on the controls are dispatched,
 * while a tap on a restaurant or a dish navigates to the menu.
 */
import { Button, EmptyState, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { Dispatch } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { DishPreview, RestaurantListReply, RestaurantRecord } from '../../records/restaurants/restaurantRecord';
import { Chip } from '../../search/Chip';
import { reportRestaurantTap } from '../reportRestaurantTap';
import { restaurantMenuParams } from '../restaurantMenuParams';
import { RestaurantRow } from './RestaurantRow';
import type { RestaurantListAction, RestaurantListState } from './restaurantListState';

interface RestaurantResultsProps {
  reply: RestaurantListReply;
  isFresh: boolean;
  state: RestaurantListState;
  dispatch: Dispatch<RestaurantListAction>;
}

/** The restaurants that were found. */
export function RestaurantResults({ reply, isFresh, state, dispatch }: RestaurantResultsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // With an old reply the filter is off, even if `onlyOpen` is still set. Of one open and one
  // closed restaurant, a fresh reply then shows one and an old reply shows both.
  const found = reply.restaurants.filter(({ open_now }) => open_now || !state.onlyOpen || !isFresh);
  // Serves the row and its dishes alike; without `dish` the menu opens for the restaurant as a
  // whole. The tap is reported for every restaurant, sponsored or not, before the screen changes.
  const open = (restaurant: RestaurantRecord, dish?: DishPreview) => {
    reportRestaurantTap(restaurant);
    navigation.navigate('RestaurantMenu', restaurantMenuParams(restaurant, dish));
  };
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="heading">{resultsTitle(reply, state)}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Delivery and final food prices are confirmed when ordering.
        </ThemedText>
      </Stack>
      {isFresh && (
        <Stack style={{ alignItems: 'flex-start' }}>
          <Chip
            label={state.onlyOpen ? 'Show closed restaurants too' : 'Open restaurants only'}
            selected={state.onlyOpen}
            onPress={() => dispatch({ type: 'openOnlyTapped' })}
          />
        </Stack>
      )}
      {reply.truncated && (
        <ThemedText variant="bodySmall" tone="muted" accessibilityLiveRegion="polite">
          More restaurants may be available. Choose food or search by name.
        </ThemedText>
      )}
      {found.slice(0, state.shown).map((restaurant) => (
        <RestaurantRow
          // A restaurant may be listed twice: as a paid placement, and in its own place.
          key={`${restaurant.merchant_id} ${restaurant.sponsored}`}
          restaurant={restaurant}
          isFresh={isFresh}
          onOpen={() => open(restaurant)}
          onOpenDish={(dish) => open(restaurant, dish)}
        />
      ))}
      {found.length === 0 && isFresh && (
        <EmptyState compact icon="store" title={emptyTitle(state)} description="Choose another food or town." />
      )}
      {found.length > state.shown && (
        <Button variant="secondary" onPress={() => dispatch({ type: 'moreTapped' })}>
          See more food and restaurants
        </Button>
      )}
    </Stack>
  );
}

/**
 * The chosen food wins over the words, and the words over the town. A chosen food that the reply
 * doesn't list has no name to show, so the next case decides.
 */
function resultsTitle({ food_types, search_area }: RestaurantListReply, { foodType, words }: RestaurantListState) {
  const chosen = food_types?.find(({ category_id }) => category_id === foodType);
  if (chosen) return chosen.name;
  if (words) return `Food and restaurants for ${words}`;
  return search_area?.name ? `Food in ${search_area.name}` : 'Food and restaurants';
}

/**
 * The switch is named first, since it may be what hides the restaurants. Otherwise the text
 * depends on whether the customer searched for something or just looked at the town.
 */
function emptyTitle({ onlyOpen, foodType, words }: RestaurantListState): string {
  if (onlyOpen) return 'No open restaurants in these results';
  return foodType || words ? 'No matching food or restaurants' : 'No restaurants found in this town';
}
