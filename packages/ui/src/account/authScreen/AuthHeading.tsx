import { StyleSheet } from 'react-native';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';

export function AuthHeading({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <Stack gap={2}>
      <ThemedText variant="display" style={styles.text}>
        {title}
      </ThemedText>
      {subtitle && (
        <ThemedText tone="muted" style={styles.text}>
          {subtitle}
        </ThemedText>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
