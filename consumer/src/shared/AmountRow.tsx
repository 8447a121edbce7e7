import { Row, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

interface AmountRowProps {
  label: string;
  /** Written out by the caller. */
  amount: string;
  small?: boolean;
}

/** An amount at the end of its line. A long label breaks beside it. */
export function AmountRow({ label, amount, small }: AmountRowProps) {
  const look = small ? ({ variant: 'caption', tone: 'muted' } as const) : {};
  return (
    <Row align="flex-start">
      <ThemedText {...look} style={styles.label}>
        {label}
      </ThemedText>
      <ThemedText {...look}>{amount}</ThemedText>
    </Row>
  );
}

const styles = StyleSheet.create({ label: { flex: 1 } });
