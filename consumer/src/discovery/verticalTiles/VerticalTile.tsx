/*
 * Draws one marketplace as a card whose whole content is a single link: a photo on a tinted panel,
 * the texts and an arrow. Its width follows the window, as singleColumnCards decides from width,
 * text size and layout whether the card takes a full row. The colours of panel and arrow both come
 * from one accent of the theme. Opening the marketplace is left to onPress.
 */
import {
  Card,
  Icon,
  Pressable,
  ThemedText,
  TOKENS,
  tintBackground,
  tintForeground,
  useTheme,
  useWideLayout,
} from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { singleColumnCards } from '../../search/cards/singleColumnCards';
import type { VerticalEntry } from '../../verticals/verticals';
import { verticalPhoto } from '../verticalPictures';

interface VerticalTileProps {
  v: VerticalEntry;
  onPress: () => void;
  /** Without the description. */
  compact?: boolean;
  testID?: string;
}

/** A marketplace as a card that says what it is for. */
export function VerticalTile({ v, onPress, compact = false, testID = `vertical-${v.key}` }: VerticalTileProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  const { width, fontScale } = useWindowDimensions();
  // useWideLayout is a hook, although it stands as an argument here. It must run on every render,
  // so this line can't move behind a condition.
  const isAlone = singleColumnCards(width, fontScale, useWideLayout());
  // A theme may have no chromeAccent; the colour of its main action then stands in.
  const accent = theme.chromeAccent ?? theme.primaryAction;
  return (
    <Card padding="sm" style={[styles.cell, isAlone && styles.alone]}>
      <Pressable
        {...handlers}
        accessibilityRole="link"
        accessibilityLabel={`${v.name}: ${v.positioning}`}
        testID={testID}
        onPress={onPress}
        style={({ pressed }) => [styles.link, pressed && styles.pressed, focusRing]}
      >
        <View style={[styles.panel, { backgroundColor: tintBackground(accent, theme, 16) }]}>
          <Image
            aria-hidden
            importantForAccessibility="no"
            testID={`vertical-photo-${v.key}`}
            source={verticalPhoto(v.key)}
            resizeMode="contain"
            resizeMethod="resize"
            style={styles.photo}
          />
        </View>
        <ThemedText variant="subheading">{v.name}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {v.positioning}
        </ThemedText>
        {!compact && (
          <ThemedText variant="bodySmall" tone="muted">
            {v.description}
          </ThemedText>
        )}
        <View style={styles.arrow}>
          <Icon name="arrow-right" size={18} color={tintForeground(accent, theme, 35)} />
        </View>
      </Pressable>
    </Card>
  );
}

/**
 * The alone style follows cell in the list and replaces only the basis of 150 with the full width.
 * The link grows to fill its card, and the automatic margin pushes the arrow to the bottom, so
 * arrows line up in cards of equal height even if their texts differ in length.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexShrink: 1, flexBasis: 150, minHeight: 112 },
  alone: { flexBasis: '100%' },
  link: { flexGrow: 1, gap: 4 },
  pressed: { opacity: 0.8 },
  panel: { width: '100%', minHeight: 78, marginBottom: 4, alignItems: 'center', borderRadius: TOKENS.radius.md },
  photo: { height: 78, aspectRatio: 1 },
  arrow: { marginTop: 'auto', alignItems: 'flex-end' },
});
