/*
 * Lays out the marketplaces in rows of round tiles and reports the one pressed. The width of the
 * grid decides the diameter of the circles: first estimated from the window, then replaced by the
 * measured width after layout. The rows and their order come from homeVerticalRows; each tile
 * draws its art at a share of the diameter.
 */
import { colorMix, FittingText, PALETTE, Pressable, TOKENS, WHITE } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HOME_LABELS } from '../../verticals/homeLabels';
import { homeVerticalRows } from '../../verticals/homeVerticalRows';
import type { VerticalEntry } from '../../verticals/verticals';
import { homeCircle } from '../homeSizes';
import { HomeVerticalArt } from './HomeVerticalArt';

const GAP = 4;
/** How much of a phone's width is left beside the grid. */
const SIDES = 48;

interface HomeVerticalGridProps {
  onOpen: (vertical: VerticalEntry) => void;
}

/** All marketplaces, four in a row. */
export function HomeVerticalGrid({ onOpen }: HomeVerticalGridProps) {
  // Undefined until the first layout; from then on the measured width takes the place of the
  // estimate.
  const [measured, setMeasured] = useState<number>();
  const window = useWindowDimensions();
  // The estimate gives the first drawing circles near their final size. A window 360 wide gives
  // 360 - 48 = 312, and Math.max keeps a very narrow window from giving a negative width.
  const width = measured ?? Math.max(0, window.width - SIDES);
  // Four tiles have three gaps between them: a width of 312 leaves (312 - 12) / 4 = 75 for each,
  // from which homeCircle gets the diameter.
  const diameter = homeCircle((width - 3 * GAP) / 4);
  return (
    <View
      testID="home-verticals"
      style={styles.grid}
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
    >
      {homeVerticalRows().map((row, index) => (
        <View key={row[0]?.vertical.key} testID={`home-vertical-row-${index + 1}`} style={styles.row}>
          {row.map(({ vertical, description }) => (
            <Tile
              key={vertical.key}
              vertical={vertical}
              description={description}
              diameter={diameter}
              onPress={() => onOpen(vertical)}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

interface TileProps {
  vertical: VerticalEntry;
  description: string;
  diameter: number;
  onPress: () => void;
}

/**
 * The whole tile is a single link, read out as name and description; the visible label is the
 * shorter one from HOME_LABELS.
 */
function Tile({ vertical: { key, name }, description, diameter, onPress }: TileProps) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={`${name}: ${description}`}
      testID={`vertical-${key}`}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed, focusRing]}
    >
      <View
        testID={`vertical-photo-${key}`}
        style={[styles.circle, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}
      >
        <HomeVerticalArt kind={key} size={diameter * 0.78} />
      </View>
      <View style={styles.pill}>
        <FittingText variant="caption" maxFontSizeMultiplier={1.3} style={styles.label}>
          {HOME_LABELS[key]}
        </FittingText>
      </View>
    </Pressable>
  );
}

/**
 * The negative margin pulls the label's pill 5 up over the lower edge of the circle, and its white
 * background covers the border there. Tiles share a row equally, so a row with fewer than four
 * would get wider tiles with circles of the same size.
 */
const styles = StyleSheet.create({
  grid: { gap: 12 },
  row: { flexDirection: 'row', gap: GAP },
  tile: { flex: 1, minHeight: 48, alignItems: 'center', borderRadius: TOKENS.radius.lg },
  pressed: { opacity: 0.8 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
    borderWidth: 2,
    borderColor: colorMix(PALETTE.teal, 35, WHITE),
  },
  pill: {
    maxWidth: '100%',
    minHeight: 24,
    marginTop: -5,
    paddingHorizontal: 4,
    justifyContent: 'center',
    backgroundColor: WHITE,
    borderRadius: TOKENS.radius.pill,
  },
  label: { color: PALETTE.ink, fontWeight: '600', textAlign: 'center' },
});
