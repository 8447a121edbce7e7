import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOKENS } from '../../theme/tokens';
import { ThemedText } from '../text/ThemedText';

interface PageHeaderProps {
  title: string;
  subtitle?: string;
  actions?: ReactNode;
}

/** The title of a page, with its actions on the same line while they fit. */
export function PageHeader({ title, subtitle, actions }: PageHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.titles}>
        <ThemedText variant="title">{title}</ThemedText>
        {subtitle ? (
          <ThemedText variant="bodySmall" tone="muted">
            {subtitle}
          </ThemedText>
        ) : null}
      </View>
      {actions}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginBottom: TOKENS.space[5],
  },
  titles: { flexShrink: 1, gap: 2 },
});
