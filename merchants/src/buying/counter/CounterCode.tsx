import { Button, Card, IntoView, phoneClock, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { CounterCodeWork } from './useCounterCode';

/** The code as it is read out to the person who helps. */
export function CounterCode({ work: { code, forget } }: { work: CounterCodeWork }) {
  if (!code) return null;
  return (
    <IntoView>
      <Card>
        <Stack gap={3}>
          <ThemedText selectable variant="metric" accessibilityRole="text" style={styles.code}>
            {inGroups(code.code)}
          </ThemedText>
          <ThemedText tone="muted">{`Expires at ${phoneClock(code.expiresAt)}. Keep private.`}</ThemedText>
          <Button block variant="secondary" onPress={forget}>
            Hide code
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}

/** The code in groups of five characters, joined by "-". */
const inGroups = (code: string) => (code.match(/.{1,5}/g) ?? []).join('-');

const styles = StyleSheet.create({ code: { letterSpacing: 2 } });
