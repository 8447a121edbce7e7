import { Card, Pressable, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface CardLinkProps {
  testID?: string;
  /** Reads the whole card as a sentence. */
  label: string;
  onPress: () => void;
  role?: 'link' | 'button';
  /** Whether it is chosen, while cards are chosen to be compared. */
  selected?: boolean;
  /** The card's place among the others. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card that opens what it shows. */
export function CardLink({ testID, label, onPress, role = 'link', selected, style, children }: CardLinkProps) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityState={selected === undefined ? undefined : { selected }}
      onPress={onPress}
      style={({ pressed }) => [styles.link, style, pressed && styles.pressed, focusRing]}
    >
      <Card padding="sm" style={styles.card}>
        {children}
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { borderRadius: TOKENS.radius.lg },
  pressed: { opacity: 0.8 },
  card: { flexGrow: 1, gap: 4 },
});
