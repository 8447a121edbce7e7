import { useTheme } from '@marevo/ui';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BrowseHeaderCart } from '../../cart/browseCart/BrowseHeaderCart';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useServedCustomer } from '../../session/useServedCustomer';
import { HOME_VERTICAL_ORDER } from '../../verticals/homeVerticalRows';
import { type BrowseNode, nodeKey } from '../browseNodes/browseNode';
import { ResultsBody } from '../categoryResults/ResultsBody';
import { MarevoShoppingSearch } from '../searchBar/MarevoShoppingSearch';
import { ForYou } from './ForYou';
import { GroupMenu } from './GroupMenu';
import { GroupPane } from './GroupPane';
import { useBrowseGroups } from './useBrowseGroups';
import { VerticalTabs } from './VerticalTabs';

/** All marketplaces by category: the groups of one at the left, what is in the chosen group at the right. */
export function BrowseHub({ route: { params }, navigation }: ConsumerScreenProps<'BrowseHub'>) {
  const { border } = useTheme();
  const vertical = HOME_VERTICAL_ORDER.find((key) => key === params?.vertical) ?? 'SHOP';
  const customer = useServedCustomer();
  const catalogue = useBrowseGroups(vertical);

  const place = `${vertical} ${customer}`;
  const [chosen, setChosen] = useState({ place, key: '' });
  if (chosen.place !== place) setChosen({ place, key: '' });
  const group = catalogue.groups.find((node) => nodeKey(node) === chosen.key);
  const choose = (node?: BrowseNode) => {
    Keyboard.dismiss();
    setChosen({ place, key: node ? nodeKey(node) : '' });
  };

  const isUsed = vertical === 'MARKET' || group?.domain === 'USED';
  const openCart = () => {
    Keyboard.dismiss();
    navigation.navigate(isUsed ? 'UsedCheckout' : 'Cart');
  };
  const pane = { vertical, catalogue, onChoose: choose };
  return (
    <View testID="browse-hub" style={styles.fill}>
      <View style={styles.search}>
        <MarevoShoppingSearch
          key={customer}
          idPrefix="browse"
          trailing={<BrowseHeaderCart kind={isUsed ? 'used' : 'cart'} onOpen={openCart} />}
        />
      </View>
      <VerticalTabs
        active={vertical}
        onChange={(next) => {
          choose();
          navigation.setParams({ vertical: next });
        }}
      />
      <View style={[styles.panes, { borderTopColor: border }]}>
        <GroupMenu key={vertical} vertical={vertical} groups={catalogue.groups} chosen={group} onChoose={choose} />
        <View style={styles.fill}>
          {!group ? (
            <ForYou key={place} {...pane} />
          ) : group.domain === 'MEAL' ? (
            <ResultsBody
              key={group.id}
              embedded
              scope={{ vertical, domain: 'MEAL', category: group.id, title: group.name }}
            />
          ) : (
            <GroupPane key={nodeKey(group)} group={group} {...pane} />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0, minHeight: 0 },
  search: { paddingHorizontal: 12, paddingVertical: 8 },
  panes: { flex: 1, minHeight: 0, flexDirection: 'row', borderTopWidth: 1 },
});
