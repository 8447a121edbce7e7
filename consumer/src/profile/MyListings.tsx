import { ListGroup, ListRow, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { isRouteOpen } from '../session/isRouteOpen';

/** Leads to the two places where customers manage what they sell. */
export const MyListings = ({ navigation }: ConsumerScreenProps<'MyListings'>) => (
  <Screen
    title="My Listings"
    subtitle="Manage what you sell personally"
    back={isRouteOpen('More') ? { label: 'More', onPress: () => navigation.navigate('More') } : undefined}
    width="reading"
  >
    <ListGroup title="Your listings">
      <ListRow
        title="Market items"
        subtitle="Listings, sales, earnings and returns"
        icon="tag"
        role="button"
        onPress={() => navigation.navigate('Sell')}
      />
      <ListRow
        title="Vehicles & properties"
        subtitle="Manage your private asset listings and deals"
        icon="building"
        role="button"
        onPress={() => navigation.navigate('AssetWorkspace')}
      />
    </ListGroup>
  </Screen>
);
