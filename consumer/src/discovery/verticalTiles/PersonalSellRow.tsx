/*
 * Turns each entry of PERSONAL_SELL_CHOICES into a pressable card and stacks the cards in a
 * column. No state is kept here: a press hands the whole choice to onOpen, and the caller decides
 * what to open. The key of a choice tells the cards apart for React, names them for tests and
 * finds their photo, so it must be unique in the list.
 */
import { Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { Image, StyleSheet, View } from 'react-native';
import { PERSONAL_SELL_CHOICES } from '../../verticals/personalSellChoices';
import { verticalPhoto } from '../verticalPictures';

/**
 * Read off the list itself, so a choice that gains or loses a field there changes this type with
 * it.
 */
type SellChoice = (typeof PERSONAL_SELL_CHOICES)[number];

interface PersonalSellRowProps {
  onOpen: (choice: SellChoice) => void;
}

/** What a person can sell: a thing, a vehicle, land or a house. */
export function PersonalSellRow({ onOpen }: PersonalSellRowProps) {
  return (
    <View testID="home-sell-choices" style={styles.column}>
      {PERSONAL_SELL_CHOICES.map((choice) => (
        <SellCard key={choice.key} choice={choice} onPress={() => onOpen(choice)} />
      ))}
    </View>
  );
}

/**
 * The key used here comes out of the choice object. React keeps the key prop of the element for
 * itself and never passes it on, so the card couldn't read that one.
 */
function SellCard({ choice: { key, name, description }, onPress }: { choice: SellChoice; onPress: () => void }) {
  const theme = useTheme();
  // The handlers go on the card before its own props, so a prop of the same name written after
  // them wins. The focus ring comes last in the style list for the same reason: it overrides the
  // card's border.
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={`${name}: ${description}`}
      testID={`sell-choice-${key}`}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        { backgroundColor: theme.elevated, borderColor: theme.border },
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      <Image
        aria-hidden
        importantForAccessibility="no"
        testID={`sell-photo-${key}`}
        source={verticalPhoto(key)}
        resizeMode="contain"
        resizeMethod="resize"
        style={styles.photo}
      />
      <View style={styles.texts}>
        <ThemedText variant="subheading">{name}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {description}
        </ThemedText>
      </View>
      <Icon name="arrow-right" size={20} color={theme.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 104,
    padding: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  pressed: { opacity: 0.8 },
  photo: { width: 76, height: 76, borderRadius: TOKENS.radius.md },
  texts: { flex: 1 },
});
