import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IN_A_STACK, RowContext } from '../../surroundings/RowContext';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

const PADDING = { none: 0, sm: TOKENS.space[3], md: TOKENS.space[4], lg: TOKENS.space[5] } as const;

interface CardProps {
  elevation?: keyof typeof TOKENS.elevation;
  padding?: keyof typeof PADDING;
  /** Draws no surface, so that the content stands on the page itself. The content keeps its state when this changes. */
  bare?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
}

/** A raised surface that groups content. */
export function Card({ elevation = 'resting', padding = 'md', bare = false, style, children, testID }: CardProps) {
  const { elevated, border } = useTheme();
  const look: ViewStyle = {
    padding: PADDING[padding],
    backgroundColor: elevated,
    borderColor: border,
    borderRadius: elevation === 'raised' ? TOKENS.radius.xl : TOKENS.radius.lg,
  };
  return (
    // Otherwise Android would draw the children of a bare card elsewhere, and close their keyboard when the card gets
    // its surface.
    <View
      collapsable={false}
      testID={testID}
      style={[!bare && [styles.card, TOKENS.elevation[elevation], look], style]}
    >
      <RowContext.Provider value={IN_A_STACK}>{children}</RowContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({ card: { borderWidth: 1, shadowColor: TOKENS.shadowColor } });
