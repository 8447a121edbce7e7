/*
 * Draws the start page around three separate reads: orders, delivery place and sales. Each part
 * copes with missing data, so the search and the marketplaces stand from the first moment and
 * notices join them as answers come in. Failed orders or places share one alert with a retry. An
 * assisted session changes where a marketplace leads and leaves the recommendations out.
 */
import { countOf, InlineAlert, Screen, TapShield, TOKENS, tintBackground, useTheme } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import type { OrderSummary } from '../../api/calls/orders';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { useLostOrders } from '../../orders/lost/useLostOrders';
import { needsCustomer, orderPhase } from '../../orders/orderPhase';
import { ordersQuery } from '../../orders/ordersQuery';
import { deliveryLocationQuery } from '../../places/placeQueries';
import { shoppingLocationLabel } from '../../search/towns/townChoice';
import { sellerHomeQuery, sellsNothing } from '../../selling/hub/sellerHomeQuery';
import { isRouteOpen } from '../../session/isRouteOpen';
import { MarevoShoppingSearch } from '../searchBar/MarevoShoppingSearch';
import { HomeVerticalGrid } from '../verticalTiles/HomeVerticalGrid';
import { DeliverTo } from './DeliverTo';
import { HomeRails } from './HomeRails';
import { SellSomething } from './SellSomething';

/** Where shopping begins. Nothing on it waits for the server: what arrives is added. */
export function Home({ navigation }: ConsumerScreenProps<'Home'>) {
  const theme = useTheme();
  // HomeRails tells its rails that they are focused whatever happens, so Home has to take them
  // away itself when another screen covers it.
  const isFocused = useIsFocused();
  // This is a function of the query and not a flag, which lets the sales query below call it and
  // add a condition of its own.
  const enabled = useWhileShown();
  useLostOrders();
  // Orders read less than a minute ago are used again without a call when the customer comes back
  // to Home.
  const orders = useQuery({ ...ordersQuery, staleTime: 60_000, enabled });
  const place = useQuery({ ...deliveryLocationQuery, enabled });
  const selling = useQuery({
    ...sellerHomeQuery,
    staleTime: 60_000,
    // Once the error says that the customer sells nothing, the question isn't repeated on later
    // visits. Other errors leave the query enabled, so it may succeed next time.
    enabled: (query) => enabled(query) && !sellsNothing(query.state.error),
  });
  // Sales are left out on purpose of this list: when they fail, their notice is simply missing and
  // no error is shown.
  const failed = [orders, place].filter(({ isError }) => isError);
  const retry = () => {
    // Only the failed reads are repeated, and one that is already running or waiting for a
    // connection is left alone.
    for (const { fetchStatus, refetch } of failed) if (fetchStatus === 'idle') void refetch();
  };
  const attention = attentionTitle(orders.data);
  // No answer counts as nothing to hand over. Together with the attention title this number forms
  // the key of TapShield, so the shield is mounted afresh whenever a notice above comes, goes or
  // changes its count.
  const sold = selling.data?.handover ?? 0;
  return (
    <Screen title="Home" testID="home-screen">
      {attention && (
        <InlineAlert
          tone="warning"
          title={attention}
          action={{ label: 'Open Orders', onPress: () => navigation.navigate('Orders') }}
          testID="home-needs-you"
        >
          Check the next step in Orders.
        </InlineAlert>
      )}
      {/* Without a text of its own, so that a small phone still shows the search below. */}
      {sold > 0 && (
        <InlineAlert
          tone="warning"
          title={`${countOf(sold, 'sold item')} to hand over`}
          action={{ label: 'Open sales', onPress: () => navigation.navigate('Sell', { section: 'EARNINGS' }) }}
        />
      )}
      <View
        style={[
          styles.panel,
          { backgroundColor: tintBackground(theme.chromeAccent ?? theme.primaryAction, theme, 30) },
        ]}
      >
        <DeliverTo label={shoppingLocationLabel(place.data)} onPress={() => navigation.navigate('SavedLocations')} />
        <MarevoShoppingSearch />
        <HomeVerticalGrid
          onOpen={(vertical) =>
            isAssistedCommerce()
              ? openScreen(navigation, vertical)
              : navigation.navigate('BrowseHub', { vertical: vertical.key })
          }
        />
        {/* Agents can't open `SellOptions`: they sell vehicles and property from the marketplaces for these. */}
        <SellSomething
          returns={selling.data?.returns}
          onPress={() => navigation.push(isRouteOpen('SellOptions') ? 'SellOptions' : 'Sell')}
        />
      </View>
      {isFocused && !isAssistedCommerce() && <HomeRails navigation={navigation} />}
      {failed.length > 0 && (
        <InlineAlert
          testID="home-load-error"
          action={{
            label: 'Try again',
            onPress: retry,
            loading: failed.some(({ isFetching }) => isFetching),
            testID: 'home-retry',
          }}
        >
          Some personal information could not load. You can still shop.
        </InlineAlert>
      )}
      <TapShield key={`${attention} ${sold}`} />
    </Screen>
  );
}

/** How many orders wait for the customer's answer or have gone wrong; nothing when none do. */
function attentionTitle(orders?: readonly OrderSummary[] | null): string | undefined {
  // Home must open, whatever the server says.
  const rows: readonly OrderSummary[] = Array.isArray(orders) ? orders : [];
  // An empty or missing rollup state falls back to the order's own state. One order that is PAID
  // with the rollup DELIVERY_FAILED counts, and gives "1 order needs your attention".
  const waiting = rows.filter(({ rollup_state, state }) => needsCustomer(orderPhase(rollup_state || state))).length;
  if (waiting === 0) return undefined;
  return `${countOf(waiting, 'order needs', 'orders need')} your attention`;
}

const styles = StyleSheet.create({
  panel: { gap: 16, paddingVertical: 12, paddingHorizontal: 8, borderRadius: TOKENS.radius.xl },
});
