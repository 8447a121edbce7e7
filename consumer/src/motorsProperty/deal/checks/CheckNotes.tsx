import { Card, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { DealProps } from '../useDeal';

/** What was written on the checks of a deal that was called off: it may say why the money came back. */
export function CheckNotes({ deal: { kind, steps } }: DealProps) {
  const noted = (steps ?? []).filter(({ note }) => note);
  if (noted.length === 0) return null;
  return (
    <Card style={styles.card}>
      {noted.map(({ code, note }) => (
        <ThemedText key={code}>{`${kind.stepTitle(code)}: ${note}`}</ThemedText>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });
