/*
 * Draws a rating as a row of five stars and reports the number of the tapped one. It keeps no
 * rating itself, so the parent must pass the new value back in. With a rating of 3 the stars 1 to
 * 3 are filled, but only star 3 is marked as selected.
 */
import { countOf, Icon, Pressable, Row, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

interface StarChoiceProps {
  /** What is rated. */
  about: string;
  /**
   * Left out, it counts as 0: no star is filled or selected.
   */
  rating?: number;
  onChange: (rating: number) => void;
}

/** One to five stars, to tap. */
export const StarChoice = ({ about, rating = 0, onChange }: StarChoiceProps) => (
  <Row gap={0} style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Star
        key={star}
        label={`${countOf(star, 'star')}: ${about}`}
        filled={star <= rating}
        selected={star === rating}
        onPress={() => onChange(star)}
      />
    ))}
  </Row>
);

interface StarProps {
  label: string;
  filled: boolean;
  selected: boolean;
  onPress: () => void;
}

function Star({ label, filled, selected, onPress }: StarProps) {
  const { warning, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={[styles.star, focusRing]}
    >
      <Icon name="star" size={26} color={filled ? warning : textMuted} fill={filled ? warning : undefined} />
    </Pressable>
  );
}

/**
 * The 26 is the size of the icon above, and both must change together. A touch target of 46 would
 * give a margin of -10.
 */
const styles = StyleSheet.create({
  // The first star stands in line with the texts around it.
  row: { marginLeft: (26 - TOKENS.touchTarget) / 2 },
  star: {
    width: TOKENS.touchTarget,
    height: TOKENS.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.md,
  },
});
