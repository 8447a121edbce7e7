import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GridCellContext } from '../../surroundings/GridCellContext';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { FittingText } from '../text/FittingText';
import { ThemedText } from '../text/ThemedText';
import { Card } from './Card';

interface StatCardProps {
  label: string;
  /** Written out by the caller; a dash stands for a missing figure. */
  value?: string | number | null;
  icon?: IconName;
  /** "alert" marks a figure that needs attention. */
  tone?: 'default' | 'alert';
  caption?: string;
  /** Beside the figure, such as a badge. */
  aside?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One figure with its label. In a grid it fills its cell. */
export function StatCard({ label, value, icon, tone = 'default', caption, aside, style, testID }: StatCardProps) {
  const theme = useTheme();
  const inGrid = useContext(GridCellContext);
  const accent = tone === 'alert' ? theme.alert : theme.primaryAction;
  return (
    <Card testID={testID} style={[styles.card, inGrid ? styles.cell : styles.free, style]}>
      {tone === 'alert' && <View style={[styles.bar, { backgroundColor: accent }]} />}
      <View style={styles.head}>
        {icon && (
          <View style={[styles.icon, { backgroundColor: tintBackground(accent, theme, 14) }]}>
            <Icon name={icon} size={16} color={tintForeground(accent, theme)} />
          </View>
        )}
        <ThemedText variant="label" tone="muted" style={styles.label}>
          {label}
        </ThemedText>
      </View>
      <View style={styles.figure}>
        <FittingText variant="metric" style={styles.value}>
          {value ?? '—'}
        </FittingText>
        {aside && <View>{aside}</View>}
      </View>
      {caption ? (
        <ThemedText variant="caption" tone="muted">
          {caption}
        </ThemedText>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, overflow: 'hidden' },
  free: { minWidth: 168, flexBasis: 168, flexGrow: 1 },
  cell: { flexGrow: 1 },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 3 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: TOKENS.radius.md },
  label: { flexShrink: 1, fontWeight: '500' },
  figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1 },
});
