/*
 * Holds the state of the restaurant list and joins its parts: the town, the search row, the kinds
 * of food and the results. Taps and typing become actions for the reducer, `useRestaurants` reads
 * the list that the new state asks for, and the reply flows down to the parts. Errors, the offline
 * notice and the refresh button stand beside the results and don't replace them, so an earlier
 * reply can stay in view.
 */
import {
  Button,
  FoundInView,
  InlineAlert,
  LoadError,
  Screen,
  Skeleton,
  Stack,
  TOKENS,
  useBackCloses,
} from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useReducer, useState } from 'react';
import { View } from 'react-native';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import { SearchRow } from '../../search/SearchRow';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { FoodTypes } from './FoodTypes';
import { RestaurantResults } from './RestaurantResults';
import { firstListState, restaurantListState, searchWords } from './restaurantListState';
import { useRestaurants } from './useRestaurants';

/** Restaurants that serve what the customer would like to eat. The list starts from what another screen asked for. */
export function Restaurants({ route: { params = {} }, navigation }: ConsumerScreenProps<'Restaurants'>) {
  // The parameters are used once, for the first state. If they change while the screen stays
  // mounted, the search doesn't follow them.
  const [state, dispatch] = useReducer(restaurantListState, params, firstListState);
  const list = useRestaurants(state);
  const { reply, isReading, isOffline } = list;
  // Missing until a reply names its area. If a town is chosen but not yet named, the town picker
  // gets no label from here; with no town at all it says "All towns".
  const area = reply?.search_area?.name;
  // Set by the town picker and passed to `FoundInView`, which thereby knows that the customer is
  // still choosing.
  const [isChoosingTown, setChoosingTown] = useState(false);

  // Shared by the button "See all food" and by Back. Back uses it just while this screen has the
  // focus, so a menu opened on top keeps its own Back.
  const showAll = () => dispatch({ type: 'allFoodTapped' });
  // Back shows all food again. If another screen has made the search, Back leads to that screen.
  useBackCloses(useIsFocused() && state.searches > 0 && showAll);

  // Pressing "Find food" again with the same words changes nothing in what is asked, so the list
  // has to be told to read again. If a food was chosen, the search drops it; the request then
  // differs and goes out by itself. `state.text` is what stands in the field, `state.words` what
  // was last searched, so typing alone doesn't count as a search.
  const search = () => {
    if (searchWords(state) === state.words && !state.foodType) list.readAgain();
    dispatch({ type: 'searched' });
  };
  return (
    <Screen
      testID="restaurants"
      title="Marevo Restaurant"
      back={{ label: 'Back', onPress: () => backOr(navigation, () => navigation.replace('Browse')) }}
    >
      <Stack>
        <ShoppingArea
          key={state.searches}
          value={state.cityId}
          onChange={(cityId) => dispatch({ type: 'townChosen', cityId })}
          areaLabel={area ? `Food in ${area} · Change` : state.cityId ? undefined : 'All towns · Change'}
          onChoosing={setChoosingTown}
        />
        <SearchRow
          testID="restaurants-search"
          label="Find food or a restaurant"
          placeholder="e.g. Rolex, chicken"
          value={state.text}
          onChangeText={(text) => dispatch({ type: 'typed', text })}
          onSubmit={search}
          button={{ label: 'Find food', disabled: isOffline || isReading }}
        />
        {(state.foodType || state.words) && (
          <Button block variant="secondary" onPress={showAll}>
            See all food
          </Button>
        )}
      </Stack>
      {reply && reply.food_types?.length > 0 && (
        <FoodTypes foodTypes={reply.food_types} state={state} dispatch={dispatch} />
      )}
      {list.error && (
        <LoadError
          compact
          title="Could not load food"
          error={list.error}
          onRetry={list.readAgain}
          retrying={isReading}
        />
      )}
      {isOffline && <InlineAlert>No internet. Saved food and prices may have changed.</InlineAlert>}
      {!isOffline && reply && !list.isFresh && (
        <Button variant="secondary" icon="refresh" disabled={isReading} onPress={list.readAgain}>
          {isReading ? 'Checking food…' : 'Check latest food'}
        </Button>
      )}
      {list.isLoading && (
        <View accessible aria-busy accessibilityLabel="Loading">
          <Stack>
            <Skeleton height={200} radius={TOKENS.radius.lg} />
            <Skeleton height={200} radius={TOKENS.radius.lg} />
          </Stack>
        </View>
      )}
      <FoundInView search={state.searches || state.words} isFound={reply !== undefined} isChoosing={isChoosingTown}>
        {reply && <RestaurantResults reply={reply} isFresh={list.isFresh} state={state} dispatch={dispatch} />}
      </FoundInView>
    </Screen>
  );
}
