/*
 * Lays out a market's groups as picture tiles and hands the tapped group to the caller, which
 * decides what a choice does: the vehicle market folds the grid after it, and the property market
 * drops a group that is tapped again. The mark follows the applied kind, so it changes with a
 * search and not with an edited filter.
 */
import { FittingText, Pressable, TOKENS, useIsWide } from '@marevo/ui';
import { TileRows } from '@marevo/ui/catalogue';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import { AssetDiscoveryGroupPicture } from '../AssetDiscoveryGroupPicture';
import type { AssetGroup } from '../AssetGroup';
import type { MarketSearch } from './useMarketSearch';

interface GroupGridProps {
  search: MarketSearch;
  onChoose: (group: AssetGroup) => void;
}

/** The groups of a market as pictures; the one that the results are of is marked. */
export function GroupGrid({ search: { market, state, isBlocked }, onChoose }: GroupGridProps) {
  return (
    <TileRows>
      {market.groups.map((group) => (
        <GroupTile
          key={group.photoId}
          group={group}
          isChosen={group.kinds === state.applied.kind}
          disabled={isBlocked}
          onPress={() => onChoose(group)}
        />
      ))}
    </TileRows>
  );
}

interface GroupTileProps {
  group: AssetGroup;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

function GroupTile({ group: { label, icon, photoId }, isChosen, disabled, onPress }: GroupTileProps) {
  const isWide = useIsWide();
  const { focusRing, handlers } = useHighlight();
  // The tick is part of both the visible text and the accessible name, so a chosen tile is found
  // as `Cars ✓`.
  const text = isChosen ? `${label} ✓` : label;
  // Later styles win over earlier ones: the fixed width replaces the share of the row, and the
  // focus ring has the last word.
  return (
    <Pressable
      testID={`asset-discovery-group-${photoId}`}
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-selected={isChosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [styles.tile, isWide && styles.wide, (pressed || disabled) && styles.pale, focusRing]}
    >
      <AssetDiscoveryGroupPicture fill photoId={photoId} icon={icon} />
      <FittingText variant="label" style={styles.label}>
        {text}
      </FittingText>
    </Pressable>
  );
}

/**
 * Three tiles of 30% take nine tenths of a row and leave the rest for the gaps.
 */
const styles = StyleSheet.create({
  tile: { width: '30%', gap: TOKENS.space[1], borderRadius: TOKENS.radius.md },
  wide: { width: 132 },
  pale: { opacity: 0.6 },
  label: { textAlign: 'center' },
});
