/*
 * Shows the start page of the farm marketplace: a search box, then the groups under the headings
 * of their sections. Both ways on, a group or a search, push another Farm route, whose groupId or
 * q makes Farm show goods instead of this page. Pushing keeps this page beneath, so going back
 * returns to it.
 */
import { Button, Row, Screen, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { FARM_HOME_SECTIONS, farmHomeGroups } from '../catalogue/farm/farmGroups';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { FarmGroupTile } from './FarmGroupTile';
import { FarmSearchBox } from './FarmSearchBox';

interface FarmGroupsProps {
  navigation: ConsumerNavigation;
  /**
   * The town chosen before, if any; it goes along with each group or search opened from here.
   */
  cityId?: string;
}

/** All that the farm marketplace has, as groups. They stand in the app and need no connection. */
export function FarmGroups({ navigation, cityId }: FarmGroupsProps) {
  // Without a town the key is left out altogether, so the route params hold only what was chosen.
  const inTown = cityId === undefined ? {} : { cityId };
  return (
    <Screen title="Marevo Farm" testID="farm-screen">
      <Row gap={2} evenButtons>
        <Button variant="secondary" icon="cart" onPress={() => navigation.navigate('Cart')}>
          My cart
        </Button>
        <Button variant="secondary" testID="farm-my-orders" onPress={() => navigation.navigate('Orders')}>
          My orders
        </Button>
      </Row>
      <FarmSearchBox onSearch={(q) => navigation.push('Farm', { ...inTown, q })} />
      <ThemedText variant="heading">What do you want to buy?</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Shop published farm goods and supplies. Special produce and live-animal ordering is not available yet.
      </ThemedText>
      {FARM_HOME_SECTIONS.map(({ id, title }) => (
        <Stack key={id} gap={3} testID={`farm-section-${id}`}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {title}
          </ThemedText>
          <View style={styles.tiles}>
            {farmHomeGroups(id).map((group) => (
              <FarmGroupTile
                key={group.id}
                group={group}
                onPress={() => navigation.push('Farm', { groupId: group.id, ...inTown })}
              />
            ))}
          </View>
        </Stack>
      ))}
    </Screen>
  );
}

/**
 * The tiles set their width as a share of this row, and the gap must fit into what is left: two of
 * 47% leave 6% for one gap, three of 30% leave 10% for two.
 */
const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[3] } });
