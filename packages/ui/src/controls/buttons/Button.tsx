import { Children, type ReactNode, useContext } from 'react';
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { RowContext } from '../../surroundings/RowContext';
import type { Theme } from '../../theme/buildTheme';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { textStyle } from '../../theme/typeScale';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconNames';
import { Pressable } from '../Pressable';
import { Text } from '../text/Text';
import { useHighlight } from '../useHighlight';
import { useUnfolding } from '../useUnfolding';
import { BusyMark } from './BusyMark';
import { isTextOnly } from './isTextOnly';
import { WaitingButton } from './WaitingButton';
import { WarningIcon } from './WarningIcon';

export type ButtonVariant = 'primary' | 'secondary' | 'danger';
type ButtonSize = 'sm' | 'md' | 'lg';

interface ButtonProps {
  variant?: ButtonVariant;
  size?: ButtonSize;
  onPress?: () => void;
  /** For what passes by itself, such as reading, being offline or other work. */
  disabled?: boolean;
  /**
   * What the user still has to do, in a few words, such as "Choose the place on the map."; `false` once that is done.
   * While there is something, the button takes no taps and says so above itself.
   */
  waitsFor?: string | false;
  /** Shows a spinner beside the label and takes no taps. */
  loading?: boolean;
  icon?: IconName;
  trailingIcon?: IconName;
  /** "tab" in a list of tabs. */
  role?: 'button' | 'tab';
  /** For a button that stands for a choice: tells screen readers whether it is the chosen one. */
  selected?: boolean;
  /**
   * For a button that unfolds something: tells screen readers whether that is open. After a tap has opened it, the page
   * shows it. A wide secondary button gets a chevron: the others like it lead to another page.
   */
  expanded?: boolean;
  /** Stretches across the container. */
  block?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  /** What it acts on, if other buttons say the same: screen readers then say "See menu: Mama's Kitchen". */
  about?: string;
}

export function Button({
  variant = 'primary',
  size = 'md',
  onPress,
  disabled = false,
  waitsFor,
  loading = false,
  icon,
  trailingIcon,
  role = 'button',
  selected,
  expanded,
  block = false,
  children,
  style,
  testID,
  about,
  accessibilityLabel = about && `${children}: ${about}`,
}: ButtonProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  const place = useContext(RowContext);
  const { control, noteTap } = useUnfolding(expanded);
  const isClosed = disabled || Boolean(waitsFor);
  const inactive = isClosed || loading;
  const press = () => {
    noteTap();
    onPress?.();
  };
  const { fill, border, content, pressedStyle } = variantColors(theme, variant);
  const { label, iconSize, warningSize, frame } = SIZES[size];
  const unfolds = expanded !== undefined && block && variant === 'secondary';
  const lastIcon = unfolds ? (expanded ? 'chevron-up' : 'chevron-down') : trailingIcon;
  const isIconOnly = children == null || children === false;
  const text = isTextOnly(children) ? Children.toArray(children).join('') : undefined;

  const button = (
    <Pressable
      ref={control}
      testID={testID}
      accessibilityRole={role}
      // Without a label, Android says "busy" in place of the text, and goes on saying it once the work is done.
      accessibilityLabel={accessibilityLabel ?? (Platform.OS === 'web' ? undefined : text)}
      act={accessibilityLabel ?? text}
      accessibilityHint={waitsFor || undefined}
      aria-disabled={inactive}
      aria-busy={loading}
      aria-selected={selected}
      aria-expanded={expanded}
      disabled={inactive}
      onPress={inactive || !onPress ? undefined : press}
      {...handlers}
      hitSlop={size === 'sm' ? SMALL_HIT_SLOP : undefined}
      style={({ pressed }) => [
        styles.frame,
        frame,
        place.control,
        place.button,
        variant !== 'secondary' && place.filledButton,
        block && styles.block,
        { backgroundColor: fill, borderColor: border },
        pressed && !inactive && pressedStyle,
        focusRing,
        isClosed && styles.disabled,
        style,
      ]}
    >
      {loading && <BusyMark color={content} />}
      {!loading && variant === 'danger' && <WarningIcon size={warningSize} color={content} />}
      {!loading && icon && <Icon name={icon} size={iconSize} color={content} />}
      {!isIconOnly && text !== undefined ? (
        <Text style={[label, styles.label, icon && styles.besideIcon, { color: content }]}>{children}</Text>
      ) : (
        children
      )}
      {lastIcon && <Icon name={lastIcon} size={iconSize} color={content} />}
    </Pressable>
  );
  return waitsFor === undefined ? button : <WaitingButton waitsFor={!loading && waitsFor}>{button}</WaitingButton>;
}

function variantColors(theme: Theme, variant: ButtonVariant) {
  if (variant === 'secondary') {
    const pressedStyle = { backgroundColor: theme.neutralBg };
    return { fill: theme.elevated, border: theme.border, content: theme.text, pressedStyle };
  }
  const [fill, content] =
    variant === 'danger' ? [theme.alert, theme.onAlert] : [theme.primaryAction, theme.onPrimaryAction];
  return { fill, border: 'transparent', content, pressedStyle: styles.faded };
}

const SIZES = {
  sm: {
    label: textStyle('label'),
    iconSize: 16,
    warningSize: 14,
    frame: { minHeight: 44, paddingHorizontal: 12, borderRadius: TOKENS.radius.md },
  },
  md: {
    label: textStyle('button'),
    iconSize: 18,
    warningSize: 16,
    frame: { minHeight: TOKENS.touchTarget, paddingHorizontal: 18, borderRadius: TOKENS.radius.md },
  },
  lg: {
    label: { ...textStyle('button'), fontSize: 16, lineHeight: 22 },
    iconSize: 20,
    warningSize: 18,
    frame: { minHeight: 52, paddingHorizontal: 24, borderRadius: TOKENS.radius.lg },
  },
} as const;

const SMALL_HIT_SLOP = { top: 2, bottom: 2 };

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingVertical: 8,
    borderWidth: 1,
    minWidth: 44,
    maxWidth: '100%',
  },
  block: { alignSelf: 'stretch', width: '100%' },
  faded: { opacity: 0.86 },
  disabled: { opacity: 0.45 },
  label: { flexShrink: 1, textAlign: 'center' },
  // Makes a difference only if a label takes several lines: centred, they would stand apart from the icon.
  besideIcon: { textAlign: 'left' },
});
