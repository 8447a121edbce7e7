/*
 * Shows two ways to get a product that the search did not find, as tabs on one screen. The outer
 * component turns the route's parameters into a key, and the inner page holds the tab state under
 * that key. A tab's content is mounted when it is first shown and from then on merely hidden.
 */
import { Button, Row, Screen } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WantedAlerts } from '../../catalogue/alerts/WantedAlerts';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { MerchantRequests } from './MerchantRequests';

type FindItProps = ConsumerScreenProps<'ProductRequests'>;

/** For what the customer can't find: shops are asked for it, or the customer is told once somebody offers it. */
export function FindIt(props: FindItProps) {
  const { productName, categoryId, channel } = props.route.params ?? {};
  // Parameters that give another key make React mount a new page, so the tabs and the form start
  // from the new search and not from state left by the old one.
  return <FindItPage key={discoveryRouteKey(productName, categoryId, channel)} {...props} />;
}

function FindItPage({ route: { params = {} }, navigation }: FindItProps) {
  const { productName, categoryId, channel } = params;
  // For C2C the shops tab is missing, so SHOPS never enters opened and MerchantRequests is not
  // mounted.
  const tabs = channel === 'C2C' ? [ALERTS] : [SHOPS, ALERTS];
  const [active, setActive] = useState(tabs[0]);
  // A tab that was shown stays: nothing typed there is lost.
  const [opened, setOpened] = useState([active]);
  // Going back to a tab adds its name to opened again, which does no harm because opened is just
  // asked whether it includes a name.
  const show = (tab: string) => {
    setActive(tab);
    setOpened([...opened, tab]);
  };
  const tabStyle = (tab: string) => tab !== active && styles.hidden;
  return (
    <Screen
      title="Find it for me"
      back={{ label: 'Back', onPress: () => backOr(navigation, () => navigation.navigate('Home')) }}
    >
      <Row wrap gap={2}>
        {tabs.map((tab) => (
          <Button
            key={tab}
            size="sm"
            variant={tab === active ? 'primary' : 'secondary'}
            selected={tab === active}
            onPress={() => show(tab)}
          >
            {tab}
          </Button>
        ))}
      </Row>
      {opened.includes(SHOPS) && (
        <View style={tabStyle(SHOPS)}>
          <MerchantRequests productName={productName} categoryId={categoryId} />
        </View>
      )}
      {opened.includes(ALERTS) && (
        <View style={tabStyle(ALERTS)}>
          <WantedAlerts initialText={productName} channel={channel} categoryId={categoryId} />
        </View>
      )}
    </Screen>
  );
}

/**
 * Each text is both the button's label and the tab's identity in active and opened, so the two
 * must stay different.
 */
const SHOPS = 'Ask shops';
const ALERTS = 'Tell me when available';

const styles = StyleSheet.create({ hidden: { display: 'none' } });
