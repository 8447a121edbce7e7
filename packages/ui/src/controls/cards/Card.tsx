import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IN_A_STACK, RowContext } from '../../surroundings/RowContext';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

const PADDING = { none: 0, sm: TOKENS.space[3], md: TOKENS.space[4], lg: TOKENS.space[5] } as const;

interface CardProps {
  elevation?: keyof typeof TOKENS.elevation;
  padding?: keyof typeof PADDING;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
}

/** A raised surface that groups content. */
export function Card({ elevation = 'resting', padding = 'md', style, children, testID }: CardProps) {
  const { elevated, border } = useTheme();
  const look: ViewStyle = {
    padding: PADDING[padding],
    backgroundColor: elevated,
    borderColor: border,
    borderRadius: elevation === 'raised' ? TOKENS.radius.xl : TOKENS.radius.lg,
  };
  return (
    <View testID={testID} style={[styles.card, TOKENS.elevation[elevation], look, style]}>
      <RowContext.Provider value={IN_A_STACK}>{children}</RowContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({ card: { borderWidth: 1, shadowColor: TOKENS.shadowColor } });
