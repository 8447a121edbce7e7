/*
 * Shows the marketplaces as tiles, two in a row, each with a note if its status calls for one.
 * Pressing a tile sends `kindChosen`, after which the parent shows the search for that kind in
 * place of the tiles.
 */
import { Pressable, pairsOf, Row, Stack, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import { VerticalIllustration } from '../../discovery/verticalTiles/VerticalIllustration';
import type { BusinessMarketKind, BusinessMarketOptions } from '../../records/business/marketplace';
import { marketKindLabel } from './marketKinds';
import type { MarketDispatch } from './marketState';

/**
 * The order here is the order on the screen, beginning with SHOP beside MARKET. The two kinds of
 * vehicle parts have no tile, because the one for MOTORS leads to tabs for all three.
 */
const PLACES = pairsOf<BusinessMarketKind>(['SHOP', 'MARKET', 'EATS', 'FARM', 'BUILD', 'HEALTH', 'MOTORS', 'PROPERTY']);

/**
 * Undefined for DISCOVERY, so an open marketplace gets neither a caption nor a hint for screen
 * readers.
 */
const NOTES = { DISCOVERY: undefined, PREVIEW: 'Preview only', UNAVAILABLE: 'Not available yet' };

interface PlacesToBuyProps {
  options: BusinessMarketOptions;
  dispatch: MarketDispatch;
}

/** The marketplaces in which a business can look for things. */
export function PlacesToBuy({ options: { kinds }, dispatch }: PlacesToBuyProps) {
  const place = (kind: BusinessMarketKind) => {
    // A note does not lock the tile. If HEALTH is UNAVAILABLE, its tile says "Not available yet"
    // and can still be pressed, and `MarketSearch` then shows its warning instead of the fields. A
    // kind missing from the options gets no note.
    const status = kinds.find((one) => one.kind === kind)?.status;
    return (
      <PlaceTile kind={kind} note={status && NOTES[status]} onPress={() => dispatch({ type: 'kindChosen', kind })} />
    );
  };
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Where do you want to buy?</ThemedText>
      {PLACES.map(({ first, second }) => (
        <Row key={first} gap={3} align="stretch">
          {place(first)}
          {second && place(second)}
        </Row>
      ))}
    </Stack>
  );
}

interface PlaceTileProps {
  kind: BusinessMarketKind;
  note?: string;
  onPress: () => void;
}

/**
 * `focusRing` stands last in the style list, because later styles win over the border and
 * background before it.
 */
function PlaceTile({ kind, note, onPress }: PlaceTileProps) {
  const { elevated, border, neutralBg } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const label = marketKindLabel(kind);
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={note}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { borderColor: border, backgroundColor: pressed ? neutralBg : elevated },
        focusRing,
      ]}
    >
      <View style={styles.picture}>
        <VerticalIllustration kind={kind} size={90} />
      </View>
      {/* This tile leads to parts as well, although the name of its kind is "Vehicles". */}
      <ThemedText variant="subheading">{kind === 'MOTORS' ? 'Motors' : label}</ThemedText>
      {note && (
        <ThemedText variant="caption" tone="muted">
          {note}
        </ThemedText>
      )}
    </Pressable>
  );
}

/**
 * `flex` makes both tiles of a row equally wide, and the stretched row makes them equally high,
 * even if only one has a note.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    padding: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  picture: { height: 78, justifyContent: 'center' },
});
