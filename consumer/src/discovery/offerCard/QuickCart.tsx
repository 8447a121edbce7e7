/*
 * Draws the cart controls of an offer's card, while useQuickCart holds the quantity and does the
 * work. With nothing in the cart, or when the offer needs its own page, there is a single plus;
 * otherwise minus, the quantity and plus stand in a row. Taps go to the hook as change(1) or
 * change(-1). A note from the hook appears below the buttons, with "Check cart" to call refresh if
 * the note asks for it.
 */
import { Icon, type IconName, IntoView, Pressable, ThemedText, TOKENS, tintForeground, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { MOST } from './changeCart';
import { useQuickCart } from './useQuickCart';

interface QuickCartProps {
  item: DiscoveryOffer;
  vertical: ConsumerVerticalKey;
  onOpen: () => void;
  compact?: boolean;
}

/** Puts an offer into the cart with one tap, if nothing has to be chosen. */
export function QuickCart({ item, vertical, onOpen, compact = false }: QuickCartProps) {
  // Taps do not wait for change or refresh. Their outcome shows when the hook returns a new
  // quantity, busy or note.
  const { quantity, needsPage, note, busy, disabled, change, refresh } = useQuickCart({ item, vertical, onOpen });
  // A used item in the cart shows a tick where the plus would be, so from here it can be removed
  // but not added again.
  const isUsed = item.kind === 'USED';
  // needsPage is asked first, so a used item with options reads "Choose options". The words are
  // for screen readers, since the button shows only an icon.
  const addLabel = needsPage ? 'Choose options' : isUsed ? 'Add to basket' : 'Add to cart';
  // With the hitSlop of 8 above and below, even the small button can be tapped over a height of
  // 44.
  const size = compact ? 28 : 34;
  return (
    <View style={styles.column}>
      {quantity === 0 || needsPage ? (
        <RoundButton
          sign={busy ? 'more' : 'plus'}
          label={`${addLabel}: ${item.title}`}
          size={size}
          disabled={disabled}
          onPress={() => void change(1)}
        />
      ) : (
        <View style={[styles.stepper, compact && styles.narrow]}>
          <RoundButton
            sign="minus"
            label={`Remove one ${item.title}`}
            size={size}
            disabled={disabled}
            onPress={() => void change(-1)}
          />
          <ThemedText
            variant="label"
            accessibilityLabel={`Quantity ${quantity}`}
            style={[styles.quantity, compact && styles.narrowQuantity]}
          >
            {busy ? '…' : quantity}
          </ThemedText>
          {isUsed ? (
            <ThemedText variant="label" tone="accent">
              ✓
            </ThemedText>
          ) : (
            <RoundButton
              sign="plus"
              label={`Add one ${item.title}`}
              size={size}
              disabled={disabled || quantity >= MOST}
              onPress={() => void change(1)}
            />
          )}
        </View>
      )}
      {note && (
        <IntoView>
          <ThemedText variant="caption" tone="alert" accessibilityRole="alert" style={styles.note}>
            {note.text}
          </ThemedText>
          {note.mustCheck && <CheckCart disabled={busy} onPress={() => void refresh()} />}
        </IntoView>
      )}
    </View>
  );
}

interface RoundButtonProps {
  sign: IconName;
  label: string;
  size: number;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The touch area grows by only 4 at the sides. In the narrow stepper the number is at least 12
 * wide, so the areas of minus and plus do not meet.
 */
function RoundButton({ sign, label, size, disabled = false, onPress }: RoundButtonProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  // Border and icon share this colour, and a disabled button fades through opacity instead of
  // taking another one.
  const color = tintForeground(theme.primaryAction, theme);
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={{ top: 8, bottom: 8, left: 4, right: 4 }}
      onPress={onPress}
      style={[styles.button, { width: size, height: size, borderColor: color }, disabled && styles.off, focusRing]}
    >
      <Icon name={sign} size={16} color={color} />
    </Pressable>
  );
}

/**
 * Needs no label of its own, as its visible text is what a screen reader speaks.
 */
function CheckCart({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.check, focusRing]}
    >
      <ThemedText variant="caption" tone="accent" style={styles.link}>
        Check cart
      </ThemedText>
    </Pressable>
  );
}

/**
 * The automatic left margin in column takes up the free space and pushes the buttons to the right
 * edge, away from the heart. The least widths of the quantity keep the buttons from shifting when
 * a digit gives way to "…".
 */
const styles = StyleSheet.create({
  column: { flexShrink: 1, marginLeft: 'auto', alignItems: 'flex-end', gap: 4 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  quantity: { minWidth: 16, textAlign: 'center' },
  narrow: { gap: 0 },
  narrowQuantity: { minWidth: 12 },
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: TOKENS.radius.pill },
  off: { opacity: 0.5 },
  note: { textAlign: 'right' },
  check: { minHeight: 28, alignSelf: 'flex-end', justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
