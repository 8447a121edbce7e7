/*
 * Lays out the tiles, drawings and cards of the marketplaces as gallery samples. The drawings and
 * cards are derived from VERTICALS, so a change to that list reaches them without an edit here.
 * The ids of the discovery groups are written out by hand. The page keeps no state, and its
 * callbacks do nothing.
 */
import {
  AssetDiscoveryGroupPicture,
  HomeVerticalArt,
  HomeVerticalGrid,
  PersonalSellRow,
  VERTICALS,
  VerticalIllustration,
  VerticalTile,
} from '@marevo/consumer/parts';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;
const KEYS = VERTICALS.map(({ key }) => key);

/**
 * The cards take the first four verticals, and index > 1 makes the third and fourth compact. The
 * count in that sample's name holds only while VERTICALS has at least four entries.
 */
export function Page() {
  return (
    <>
      <Sample name="Tiles of Home">
        <HomeVerticalGrid onOpen={nothing} />
      </Sample>
      <Sample name="Drawings, and one that does not exist" row>
        {[...KEYS, 'BOATS'].map((key) => (
          <HomeVerticalArt key={key} kind={key} size={96} />
        ))}
      </Sample>
      <Sample name="Pictures for any ground" row>
        {KEYS.map((key) => (
          <VerticalIllustration key={key} kind={key} />
        ))}
      </Sample>
      <Sample name="Groups of vehicles and property: two pictures, and none" row>
        {['motors-discovery-tricycle', 'property--land-and-plots', 'boats'].map((id) => (
          <View key={id} style={styles.group}>
            <AssetDiscoveryGroupPicture photoId={id} icon="truck" />
          </View>
        ))}
      </Sample>
      <Sample name="What to sell">
        <PersonalSellRow onOpen={nothing} />
      </Sample>
      <Sample name="Cards, two of them without description" row>
        {VERTICALS.slice(0, 4).map((vertical, index) => (
          <VerticalTile key={vertical.key} v={vertical} compact={index > 1} onPress={nothing} />
        ))}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ group: { width: 104 } });
