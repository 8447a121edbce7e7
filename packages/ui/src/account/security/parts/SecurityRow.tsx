import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../controls/icons/Icon';
import type { IconName } from '../../../controls/icons/iconNames';
import { Pressable } from '../../../controls/Pressable';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useHighlight } from '../../../controls/useHighlight';
import { useUnfolding } from '../../../controls/useUnfolding';
import { useTheme } from '../../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../../theme/tints';
import { TOKENS } from '../../../theme/tokens';

interface SecurityRowProps {
  icon: IconName;
  title: string;
  subtitle?: string;
  /** A value or a control at the end. A pressable row takes no controls. */
  trailing?: ReactNode;
  /** Down while the row's panel is open. */
  chevron?: 'down' | 'right';
  onPress?: () => void;
  muted?: boolean;
  testID?: string;
}

export function SecurityRow({ icon, title, subtitle, trailing, chevron, onPress, muted, testID }: SecurityRowProps) {
  const { textMuted, neutralBg } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight();
  const expanded = chevron && chevron === 'down';
  const { control, noteTap } = useUnfolding(expanded);
  const press = () => {
    noteTap();
    onPress?.();
  };
  const content = (
    <>
      <RowIcon name={icon} muted={muted} />
      <View style={styles.body}>
        <View style={styles.texts}>
          <ThemedText variant="subheading">{title}</ThemedText>
          {subtitle ? (
            <ThemedText variant="bodySmall" tone="muted">
              {subtitle}
            </ThemedText>
          ) : null}
        </View>
        {trailing && <View>{trailing}</View>}
      </View>
      {chevron && <Icon name={chevron === 'down' ? 'chevron-down' : 'chevron-right'} size={18} color={textMuted} />}
    </>
  );

  if (!onPress) {
    return (
      <View testID={testID} style={styles.row}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      ref={control}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={subtitle ? `${title}. ${subtitle}` : title}
      aria-expanded={expanded}
      onPress={press}
      {...handlers}
      style={({ pressed }) => [styles.row, (pressed || hovered) && { backgroundColor: neutralBg }, focusRing]}
    >
      {content}
    </Pressable>
  );
}

function RowIcon({ name, muted = false }: { name: IconName; muted?: boolean }) {
  const theme = useTheme();
  const [backgroundColor, color] = muted
    ? [theme.neutralBg, theme.textMuted]
    : [tintBackground(theme.chrome, theme), tintForeground(theme.chrome, theme)];
  return (
    <View style={[styles.disc, { backgroundColor }]}>
      <Icon name={name} size={20} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    minHeight: 56,
    // Room for the highlight of a pressed row around its content.
    marginHorizontal: -TOKENS.space[2],
    paddingHorizontal: TOKENS.space[2],
    paddingVertical: TOKENS.space[1],
    borderRadius: TOKENS.radius.md,
  },
  // What stands at the end moves below the texts if these would become too narrow to read.
  body: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: TOKENS.space[2] },
  texts: { flexGrow: 1, flexBasis: 150, maxWidth: '100%' },
  disc: { width: 44, height: 44, borderRadius: TOKENS.radius.pill, alignItems: 'center', justifyContent: 'center' },
});
