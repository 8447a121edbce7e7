import { ASSISTANT_FAB_CLEARANCE, Button, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import { BROWSE_CART_CLEARANCE } from '../../cart/browseCart/browseCart';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import type { BrowseNode } from '../browseNodes/browseNode';
import { homeOfferRoute } from '../discoveryOffer';
import { NodeRow } from './NodeRow';
import { OfferRow } from './OfferRow';
import type { PaneRow } from './paneRows';
import type { useBrowseGroups } from './useBrowseGroups';

export interface PaneProps {
  vertical: ConsumerVerticalKey;
  catalogue: ReturnType<typeof useBrowseGroups>;
  /** Opens a group in the place of this one. */
  onChoose: (group: BrowseNode) => void;
  rows: readonly PaneRow[];
  /** Stands below the rows. */
  children?: ReactNode;
}

/** The right side of the hub. */
export function Pane({ vertical, catalogue, onChoose, rows, children }: PaneProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  const [width, setWidth] = useState(0);

  const openNode = (node: BrowseNode) => {
    const { id, name, domain, farmGroup, children: within } = node;
    if (domain === 'MEAL' || within.length > 0) onChoose(node);
    else if (farmGroup) navigation.push('Farm', { groupId: farmGroup });
    else navigation.push('BrowseResults', { vertical, domain, category: id, title: name });
  };
  const openOffer = useCallback(
    (offer: DiscoveryOffer) => {
      const target = homeOfferRoute(offer);
      if (!target) return;
      reportHomeRecommendationEvent(offer, 'click');
      openScreen(navigation, target);
    },
    [navigation],
  );

  return (
    <FlatList
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => {
        if ('title' in item) return <ThemedText variant="subheading">{item.title}</ThemedText>;
        if ('nodes' in item) return <NodeRow nodes={item.nodes} onOpen={openNode} />;
        return <OfferRow offers={item.offers} width={width} vertical={vertical} onOffer={openOffer} />;
      }}
      extraData={width}
      ListHeaderComponent={
        online && catalogue.isFailed ? (
          <Button
            variant="secondary"
            size="sm"
            trailingIcon="refresh"
            accessibilityLabel="Refresh catalogue"
            loading={catalogue.isReading}
            onPress={catalogue.readAgain}
          >
            Refresh catalogue
          </Button>
        ) : null
      }
      ListFooterComponent={
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.footer}>
          {children}
        </View>
      }
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, padding: 8, paddingBottom: ASSISTANT_FAB_CLEARANCE + BROWSE_CART_CLEARANCE + 16 },
  footer: { gap: 8 },
});
