/*
 * Draws the text half of an offer's card as a single link: title, price, and then whatever else
 * the offer has. The reduction, the rating and the extra line are each left out when there is
 * nothing to show; a rating that is absent, zero or not a number draws no star. A rating of 4.26
 * reads as 4.3.
 */
import { FittingText, Pressable, ThemedText } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { priceLine, reduction } from './offerPrice';

interface OfferTextsProps {
  item: DiscoveryOffer;
  /**
   * A list gives the title up to three lines. A grid allows two and reserves their height even for
   * a short title.
   */
  isList: boolean;
  /**
   * Makes the price smaller, and the title too if ten characters stand in it without a space:
   * "Paracetamol" shrinks, "Rice 5kg" does not.
   */
  compact: boolean;
  padding: number;
  onOpen: () => void;
}

/** What an offer is and costs. */
export function OfferTexts({ item, isList, compact, padding, onOpen }: OfferTextsProps) {
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const { title, rating, meta } = item;
  const reduced = reduction(item);
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={`Open ${title}`}
      onPress={onOpen}
      style={({ pressed }) => [styles.block, { padding }, pressed && styles.pressed, focusRing]}
    >
      <ThemedText
        variant="label"
        numberOfLines={isList ? 3 : 2}
        style={[!isList && styles.twoLines, compact && LONG_WORD.test(title) && styles.smaller]}
      >
        {title}
      </ThemedText>
      <FittingText variant="numeric" style={compact && styles.compactPrice}>
        {priceLine(item)}
      </FittingText>
      {reduced && (
        <View style={styles.reduced}>
          <ThemedText variant="caption" tone="muted" style={styles.before}>
            {reduced.before}
          </ThemedText>
          <ThemedText variant="caption" tone="accent">{`-${reduced.percent}%`}</ThemedText>
        </View>
      )}
      {Number(rating) ? (
        <ThemedText variant="caption" tone="muted">{`★ ${Number(rating).toFixed(1)}`}</ThemedText>
      ) : null}
      {meta ? (
        <ThemedText variant="caption" tone="muted" numberOfLines={isList ? 4 : 2}>
          {meta}
        </ThemedText>
      ) : null}
    </Pressable>
  );
}

/** A small card would break it: "Paracetam-ol". */
const LONG_WORD = /\S{10}/;

/**
 * The row of the reduction may wrap in a narrow card. It has a gap between columns only, so a
 * percentage that falls below the old price sits close under it.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, gap: 2 },
  pressed: { opacity: 0.8 },
  // Room for two lines, so that the prices in a row of cards stand level.
  twoLines: { minHeight: 36 },
  smaller: { fontSize: 11.5, letterSpacing: -0.35 },
  compactPrice: { fontSize: 13, lineHeight: 18 },
  reduced: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  before: { textDecorationLine: 'line-through' },
});
