import type { ComponentProps, ReactNode } from 'react';
import { type AccessibilityRole, StyleSheet, View } from 'react-native';
import { accentOf } from '../../theme/accentOf';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { isTextOnly } from '../buttons/isTextOnly';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Pressable } from '../Pressable';
import { FittingText } from '../text/FittingText';
import { ThemedText } from '../text/ThemedText';
import { INNER_RING, useHighlight } from '../useHighlight';

interface ListRowProps {
  title: ReactNode;
  subtitle?: ReactNode;
  icon?: IconName;
  iconTone?: 'default' | 'alert';
  /** Stands in place of the icon. */
  leading?: ReactNode;
  /** A value on the right. */
  meta?: ReactNode;
  /** Makes the row pressable; `role`, `selected` and `disabled` are for such rows only. */
  onPress?: () => void;
  accessibilityLabel?: string;
  role?: AccessibilityRole;
  selected?: boolean;
  /** For a row that opens what stands below it: whether that is open. */
  expanded?: boolean;
  disabled?: boolean;
  testID?: string;
}

export function ListRow({
  title,
  subtitle,
  icon,
  iconTone,
  leading,
  meta,
  onPress,
  accessibilityLabel,
  role = 'link',
  selected = false,
  expanded,
  disabled = false,
  testID,
}: ListRowProps) {
  const theme = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  const chevron = expanded === undefined ? 'chevron-right' : expanded ? 'chevron-up' : 'chevron-down';
  const content = (
    <>
      {leading || (icon && <IconTile icon={icon} tone={iconTone} />)}
      <View style={styles.body}>
        <TextOrContent variant="subheading" numberOfLines={2}>
          {title}
        </TextOrContent>
        {isShown(subtitle) && (
          <TextOrContent variant="bodySmall" tone="muted" numberOfLines={2}>
            {subtitle}
          </TextOrContent>
        )}
      </View>
      {isShown(meta) && (
        <View style={styles.meta}>
          {isTextOnly(meta) ? (
            <FittingText variant="numeric" style={styles.value}>
              {meta}
            </FittingText>
          ) : (
            meta
          )}
        </View>
      )}
      {onPress && <Icon name={chevron} size={18} color={theme.textMuted} />}
    </>
  );

  if (!onPress) {
    return (
      <View
        testID={testID}
        accessible={accessibilityLabel ? true : undefined}
        accessibilityLabel={accessibilityLabel}
        style={styles.row}
      >
        {content}
      </View>
    );
  }
  return (
    <Pressable
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={accessibilityLabel}
      aria-selected={selected}
      aria-expanded={expanded}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.row,
        (pressed || hovered) && { backgroundColor: theme.neutralBg },
        selected && { backgroundColor: tintBackground(theme.primaryAction, theme, 10) },
        focusRing,
        disabled && styles.disabled,
      ]}
    >
      {content}
    </Pressable>
  );
}

/** Text in the given look; other content brings its own. */
function TextOrContent({ children, ...look }: ComponentProps<typeof ThemedText>) {
  return isTextOnly(children) ? <ThemedText {...look}>{children}</ThemedText> : children;
}

function IconTile({ icon, tone }: { icon: IconName; tone: ListRowProps['iconTone'] }) {
  const theme = useTheme();
  const color = tone === 'alert' ? theme.alert : accentOf(theme);
  return (
    <View style={[styles.tile, { backgroundColor: tintBackground(color, theme, 14) }]}>
      <Icon name={icon} size={18} color={tintForeground(color, theme)} />
    </View>
  );
}

const isShown = (content: ReactNode) => content != null && content !== false && content !== '';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  disabled: { opacity: 0.5 },
  tile: { width: 36, height: 36, borderRadius: TOKENS.radius.md, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, minWidth: 0, gap: 2 },
  meta: { flexShrink: 0, maxWidth: '45%', alignItems: 'flex-end', gap: 4 },
  value: { textAlign: 'right' },
});
