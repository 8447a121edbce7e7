import { StyleSheet, View } from 'react-native';
import { Badge } from '../../controls/cards/Badge';
import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import type { PayoutOption } from './PayoutSummary';

interface PayoutOptionCardProps {
  option: PayoutOption;
  chosen: boolean;
  inForce: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

const SENTENCE_ICONS: IconName[] = ['banknote', 'clock'];

const sentencesOf = (text: string) =>
  text
    .split(/(?<=\.)\s+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean);

export function PayoutOptionCard({ option, chosen, inForce, disabled, onPress, testID }: PayoutOptionCardProps) {
  const theme = useTheme();
  const { hovered, focusRing, handlers } = useHighlight();
  const accent = tintForeground(theme.primaryAction, theme);
  const look = chosen
    ? { borderColor: accent, backgroundColor: tintBackground(theme.primaryAction, theme, 8) }
    : { borderColor: theme.border, backgroundColor: hovered ? theme.neutralBg : theme.surface };
  return (
    <Pressable
      testID={testID}
      role="radio"
      accessibilityLabel={option.title}
      accessibilityHint={option.description}
      aria-checked={chosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={[styles.card, look, focusRing]}
    >
      <View style={styles.head}>
        <View style={[styles.ring, { borderColor: chosen ? accent : theme.textMuted }]}>
          {chosen && <View style={[styles.dot, { backgroundColor: accent }]} />}
        </View>
        <ThemedText variant="subheading" style={styles.title}>
          {option.title}
        </ThemedText>
        {inForce && (
          <Badge tone="success" icon="check">
            Current
          </Badge>
        )}
        {chosen && !inForce && <Badge tone="info">Not saved yet</Badge>}
      </View>
      {sentencesOf(option.description).map((sentence, position) => (
        <View key={sentence} style={styles.sentence}>
          <Icon name={SENTENCE_ICONS[position] ?? 'info'} size={16} color={theme.textMuted} />
          <ThemedText variant="bodySmall" style={styles.text}>
            {sentence}
          </ThemedText>
        </View>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: TOKENS.space[2], padding: TOKENS.space[4], borderWidth: 1, borderRadius: TOKENS.radius.lg },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: TOKENS.space[2] },
  ring: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { flexGrow: 1, maxWidth: '100%', fontWeight: '700' },
  sentence: { flexDirection: 'row', gap: TOKENS.space[2] },
  text: { flexShrink: 1 },
});
