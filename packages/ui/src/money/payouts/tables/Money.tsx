import { StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { formatUgx } from '../../../format/formatUgx';

interface MoneyProps {
  value: number | string;
  strong?: boolean;
  muted?: boolean;
}

/** An amount in a column of amounts. */
export function Money({ value, strong = false, muted = false }: MoneyProps) {
  return (
    <ThemedText variant="numeric" tone={muted ? 'muted' : 'default'} style={[styles.figure, strong && styles.strong]}>
      {formatUgx(value)}
    </ThemedText>
  );
}

const styles = StyleSheet.create({
  figure: { textAlign: 'right', fontWeight: '400' },
  strong: { fontWeight: '700' },
});
