import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowContext } from '../../surroundings/RowContext';
import type { Theme } from '../../theme/buildTheme';
import { FONT_SIZE } from '../../theme/fontSize';
import { useTheme } from '../../theme/ThemeProvider';
import { statusColors, tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { WarningIcon } from '../buttons/WarningIcon';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Text } from '../text/Text';

export type BadgeTone = 'neutral' | 'success' | 'warning' | 'info' | 'alert' | 'healthy';

interface BadgeProps {
  tone?: BadgeTone;
  /** The alert tone keeps its warning sign, whatever is given here. */
  icon?: IconName;
  children?: ReactNode;
  testID?: string;
}

const ICONS: Partial<Record<BadgeTone, IconName>> = { success: 'check-circle', warning: 'clock', info: 'info' };

/** A short label in a pill, for a status or a fact. */
export function Badge({ tone = 'neutral', icon = ICONS[tone], children, testID }: BadgeProps) {
  const { color, backgroundColor } = badgeColors(useTheme(), tone);
  return (
    <View testID={testID} style={[styles.pill, useContext(RowContext).control, { backgroundColor }]}>
      {tone === 'alert' ? (
        <WarningIcon size={12} color={color} />
      ) : (
        icon && <Icon name={icon} size={12} strokeWidth={2.25} color={color} />
      )}
      <Text style={[styles.label, { color }]}>{children}</Text>
    </View>
  );
}

function badgeColors(theme: Theme, tone: BadgeTone) {
  if (tone === 'neutral' || tone === 'success' || tone === 'warning' || tone === 'info') {
    const { fg, bg } = statusColors(theme, tone);
    return { color: fg, backgroundColor: bg };
  }
  const accent = tone === 'alert' ? theme.alert : theme.primaryAction;
  return { color: tintForeground(accent, theme), backgroundColor: tintBackground(accent, theme) };
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    // A browser would let a long label run over the edge of a row.
    maxWidth: '100%',
    gap: 5,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: TOKENS.radius.pill,
  },
  label: { flexShrink: 1, fontSize: FONT_SIZE.caption, lineHeight: 16, fontWeight: '600' },
});
