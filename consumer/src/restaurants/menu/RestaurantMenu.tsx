/*
 * Puts together a restaurant's page from one page object, which useRestaurantMenu supplies and the
 * larger parts receive whole. The menu may be absent, so the head and the dishes wait for it,
 * while loading, errors and notices can be drawn without it. A saved menu stays on screen when a
 * new read fails, together with the error and a warning that it is old.
 */
import { AnswerAlert, Button, InlineAlert, LoadError, Screen, Skeleton, Stack, TOKENS } from '@marevo/ui';
import { View } from 'react-native';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { findDish } from './findDish';
import { MenuDishes } from './MenuDishes';
import { noticeAtDish } from './noticeAtDish';
import { ReplaceCartCard } from './ReplaceCartCard';
import { RestaurantHead } from './RestaurantHead';
import { shownMenu } from './shownMenu';
import { useRestaurantMenu } from './useRestaurantMenu';
import { ViewCart } from './ViewCart';

/** What a restaurant cooks, from which dishes go into the customer's cart. */
export function RestaurantMenu({ route, navigation }: ConsumerScreenProps<'RestaurantMenu'>) {
  const { storeRef, name, dishId } = route.params;
  const page = useRestaurantMenu(storeRef, dishId);
  const { menu, state, isReading, isOffline, inCart } = page;
  const shown = menu && shownMenu(menu, state);
  // The dish whose addition waits for an answer about the cart, if there is one.
  const waitingId = state.replacement?.item.merchant_product_id;
  // A search or a chosen section can hide that dish. The question is then drawn at the top of the
  // page, so it stays within reach wherever its dish has gone.
  const isWaitingDrawn = shown?.sections.some(({ items }) =>
    items.some(({ merchant_product_id }) => merchant_product_id === waitingId),
  );
  return (
    <Screen
      testID="restaurant-menu"
      title={menu?.name || name || 'Restaurant'}
      back={{ label: 'Restaurants', onPress: () => backToRestaurants(navigation) }}
    >
      <ViewCart testID="restaurant-go-cart" inCart={inCart} />
      {page.isLoading && (
        <View accessible aria-busy accessibilityLabel="Loading">
          <Skeleton height={180} radius={TOKENS.radius.lg} />
        </View>
      )}
      {state.notice && !noticeAtDish(state, findDish(menu, state.open?.id)) && (
        <AnswerAlert tone={state.notice.tone}>{state.notice.text}</AnswerAlert>
      )}
      {state.mustCheckCart && (
        <Button
          variant="secondary"
          loading={page.isCheckingCart}
          disabled={!page.online || page.isAdding}
          onPress={page.checkCart}
        >
          I've checked my cart
        </Button>
      )}
      {waitingId && !isWaitingDrawn && <ReplaceCartCard page={page} />}
      {menu && shown && (
        <>
          <RestaurantHead page={page} menu={menu} />
          <MenuDishes page={page} menu={menu} shown={shown} />
        </>
      )}
      {page.error && (
        <LoadError
          compact
          title="Couldn't load this restaurant"
          error={page.error}
          onRetry={page.readAgain}
          retrying={isReading}
        />
      )}
      {isOffline && <InlineAlert>You are offline. Connect to the internet to order food.</InlineAlert>}
      {menu && !page.isFresh && (
        <Stack gap={2}>
          <InlineAlert tone="warning">Saved menu. Check the latest food and prices before ordering.</InlineAlert>
          {page.online && (
            <Button variant="secondary" icon="refresh" disabled={isReading || page.isAdding} onPress={page.readAgain}>
              Check latest menu
            </Button>
          )}
        </Stack>
      )}
      {inCart.count > 0 && <ViewCart testID="restaurant-go-cart-bottom" inCart={inCart} withFeeNote />}
    </Screen>
  );
}

/** Goes back to the list, with its search. If none was open, a new one takes this page's place, so Back leads on. */
function backToRestaurants(navigation: ConsumerScreenProps<'RestaurantMenu'>['navigation']) {
  const { routes } = navigation.getState();
  // Takes the nearest list if the stack holds several.
  const list = routes.map(({ name }) => name).lastIndexOf('Restaurants');
  // Removes what lies above the list. With Home, Restaurants and this page, the length is 3 and
  // the list is at 1, so one screen is popped.
  if (list >= 0) navigation.pop(routes.length - 1 - list);
  else navigation.replace('Restaurants');
}
