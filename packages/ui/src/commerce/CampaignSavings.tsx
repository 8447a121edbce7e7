import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { formatUgx } from '../format/formatUgx';
import type { CampaignLabel } from './CampaignBadge';

/** Follows a campaign price: the price before, struck through, and what the customer saves. */
export function CampaignSavings({ label, testID }: { label: CampaignLabel; testID?: string }) {
  const { reference_price: before, savings, discount_percent: percent } = label;
  if (before == null || before === '') return null;
  const price = formatUgx(before);
  const parts: string[] = [];
  if (savings != null && savings !== '') parts.push(`Save ${formatUgx(savings)}`);
  if (typeof percent === 'number' && percent > 0) parts.push(`${percent}% off`);
  return (
    <View testID={testID} style={styles.line}>
      <View style={styles.first}>
        {/* A text of its own, as a phone does not read out the label of a text inside a text. */}
        <ThemedText variant="bodySmall" tone="muted" accessibilityLabel={`Was ${price}`} style={styles.before}>
          {price}
        </ThemedText>
        {parts.length > 0 && <Saving text={`${DOT}\u00a0`} />}
      </View>
      {parts.length > 0 && <Saving text={parts.join(`${DOT} `)} />}
    </View>
  );
}

const Saving = ({ text }: { text: string }) => (
  <ThemedText variant="bodySmall" tone="muted" style={styles.saving}>
    {text}
  </ThemedText>
);

/** Stays with the text before it, so that no line starts with it. */
const DOT = '\u00a0·';

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1 },
  first: { flexDirection: 'row' },
  before: { textDecorationLine: 'line-through' },
  saving: { flexShrink: 1 },
});
