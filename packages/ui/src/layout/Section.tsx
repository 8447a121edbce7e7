import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { IntoView } from './IntoView';
import { Stack } from './Stack';

interface SectionProps {
  title?: string;
  description?: string;
  actions?: ReactNode;
  /** Beside the title, such as a badge. */
  meta?: ReactNode;
  /** Whether the user can fold the block away. Once they no longer can, it opens, and what its children hold stays. */
  collapsible?: boolean;
  defaultOpen?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A titled block of a page, which may be folded away. */
export function Section({
  title,
  description,
  actions,
  meta,
  collapsible = false,
  defaultOpen = true,
  children,
  style,
  testID,
}: SectionProps) {
  const [unfolded, setUnfolded] = useState(defaultOpen);
  const open = unfolded || !collapsible;
  const hasHead = Boolean(title || actions);
  const heading = (
    <>
      {title ? (
        <ThemedText variant={collapsible ? 'subheading' : 'heading'} style={styles.title}>
          {title}
        </ThemedText>
      ) : null}
      {meta && <View>{meta}</View>}
    </>
  );
  return (
    <View testID={testID} style={[styles.section, style]}>
      {hasHead && (
        <View style={styles.head}>
          {collapsible ? (
            <Toggle title={title} open={open} onPress={() => setUnfolded(!open)}>
              {heading}
            </Toggle>
          ) : (
            <View style={styles.heading}>{heading}</View>
          )}
          {actions}
        </View>
      )}
      {open && description ? (
        <ThemedText variant="bodySmall" tone="muted" style={hasHead && styles.underHead}>
          {description}
        </ThemedText>
      ) : null}
      {open && defaultOpen && children}
      {open && !defaultOpen && (
        // The page scrolls to the children only after a tap.
        <IntoView on={unfolded ? undefined : 0}>
          <Stack gap={3}>{children}</Stack>
        </IntoView>
      )}
    </View>
  );
}

interface ToggleProps {
  title?: string;
  open: boolean;
  onPress: () => void;
  children: ReactNode;
}

function Toggle({ title = '', open, onPress, children }: ToggleProps) {
  const { text, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight({ offset: 0, color: text });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${title}, ${open ? 'collapse' : 'expand'}`}
      aria-expanded={open}
      onPress={onPress}
      {...handlers}
      style={[styles.heading, styles.toggle, focusRing]}
    >
      {children}
      <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { gap: TOKENS.space[3] },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, maxWidth: '100%', gap: 8 },
  title: { flexShrink: 1 },
  // Titles of folded sections stand close together.
  toggle: { minHeight: TOKENS.touchTarget, marginVertical: -4, borderRadius: TOKENS.radius.md },
  underHead: { marginTop: -8 },
});
