/*
 * Draws a controlled search box: the text, and whether a search is possible, come from the parent,
 * and each change goes back through onChangeText. The only state kept here is the focus, which
 * colours the border. The search button and the keyboard's search key both end in onSubmit, while
 * the camera button just reports onPhoto.
 */
import {
  ClearSearch,
  Icon,
  type IconName,
  PlainTextInput,
  Pressable,
  TOKENS,
  textStyle,
  tintForeground,
  useReplacing,
  useTheme,
} from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

interface SearchBarProps {
  /**
   * Starts the test IDs: "home" gives home-search, home-search-submit and home-photo-search.
   */
  idPrefix: string;
  placeholder: string;
  text: string;
  /** The words are from an earlier search: what is typed next takes their place. */
  isStanding: boolean;
  onChangeText: (text: string) => void;
  /**
   * Disables the search button only. The keyboard's search key still calls onSubmit, so the parent
   * must cope there with a text that can't be searched, such as blanks.
   */
  canSearch: boolean;
  onSubmit: () => void;
  onPhoto: () => void;
}

/** A search box with its buttons inside: the search at the left, the camera at the right. */
export function SearchBar(props: SearchBarProps) {
  const { idPrefix, placeholder, text, isStanding, onChangeText, canSearch, onSubmit, onPhoto } = props;
  const theme = useTheme();
  // Shared with ClearSearch, which gets the input itself besides its text.
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // The input has no value or change handler apart from what this hook returns. The focus
  // callbacks go through the hook too: set on the input after the spread, they would replace any
  // that the hook returns.
  const replacing = useReplacing({
    value: text,
    isStanding,
    onChangeText,
    onFocus: () => setFocused(true),
    onBlur: () => setFocused(false),
  });
  const borderColor = focused ? tintForeground(theme.primaryAction, theme) : theme.border;
  return (
    <View style={[styles.bar, { backgroundColor: theme.elevated, borderColor }]}>
      <BarButton
        icon="search"
        label="Search"
        disabled={!canSearch}
        onPress={onSubmit}
        testID={`${idPrefix}-search-submit`}
      />
      <PlainTextInput
        ref={field}
        testID={`${idPrefix}-search`}
        {...replacing}
        onSubmitEditing={onSubmit}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={theme.textMuted}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        style={[textStyle('body'), styles.text, { color: theme.text }]}
      />
      <ClearSearch field={field} value={text} onChangeText={onChangeText} />
      <View style={[styles.divider, { backgroundColor: theme.border }]} />
      <BarButton icon="camera" label="Search with a photo" onPress={onPhoto} testID={`${idPrefix}-photo-search`} />
    </View>
  );
}

interface BarButtonProps {
  icon: IconName;
  /** For screen readers only. */
  label: string;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * A disabled button mutes its icon and ignores hover and press, so it doesn't look as if it would
 * respond.
 */
function BarButton({ icon, label, disabled = false, onPress, testID }: BarButtonProps) {
  const { text, textMuted, neutralBg } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight({ offset: -2 });
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.button,
        (pressed || hovered) && !disabled && { backgroundColor: neutralBg },
        focusRing,
      ]}
    >
      <Icon name={icon} size={20} color={disabled ? textMuted : text} />
    </Pressable>
  );
}

/**
 * The bar is 4 taller than its buttons: its two borders take 2 of that, which leaves 1 above and 1
 * below a button. Half of the touch target as radius makes the buttons round.
 */
const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: TOKENS.touchTarget + 4,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
  },
  // The coloured border shows the focus, in place of the browser's own ring.
  text: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
  divider: { width: 1, height: 24 },
  button: {
    width: TOKENS.touchTarget,
    height: TOKENS.touchTarget,
    borderRadius: TOKENS.touchTarget / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
