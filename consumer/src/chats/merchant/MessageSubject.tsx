/*
 * Draws a pressable strip that names the order or product a merchant chat is about and opens it.
 * An order goes before a product for the icon, the words and the target alike. With nothing to
 * name, nothing is drawn.
 */
import { Icon, Pressable, shortOrderNumber, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';

export interface MessageSubjectProps {
  orderId?: string;
  productId?: string;
  onOpenOrder?: (orderId: string) => void;
  onOpenProduct?: (productId: string) => void;
}

interface MessageSubjectLineProps extends MessageSubjectProps {
  /** The last order that the messages so far were about. */
  earlierOrderId?: string | null;
}

/** Says what the shop will take the next message to be about, or what the chat was about so far, and leads there. */
export function MessageSubject(props: MessageSubjectLineProps) {
  const { productId, onOpenOrder, onOpenProduct } = props;
  const { surface, neutralBg, border, textMuted } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  // An earlier order counts only while the next message has no subject of its own. With
  // `productId` 'p1' and an earlier order 'o1', this is false and the line speaks of the product;
  // without 'p1', it is 'o1'.
  const orderId = props.orderId || (!productId && props.earlierOrderId);
  // Comes after the hooks, as React needs the same hooks to run on each render.
  if (!orderId && !productId) return null;
  // Stays undefined when the caller gave no handler for the chosen subject: the line still shows,
  // but is disabled and keeps its background on hover. The empty string is there for the type
  // alone, since without an order there is a product here.
  const open = orderId
    ? onOpenOrder && (() => onOpenOrder(orderId))
    : onOpenProduct && (() => onOpenProduct(productId ?? ''));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={orderId ? 'Open order' : 'Open product'}
      disabled={!open}
      onPress={open}
      {...handlers}
      style={[
        styles.line,
        { backgroundColor: hovered && open ? neutralBg : surface, borderBottomColor: border },
        focusRing,
      ]}
    >
      <Icon name={orderId ? 'package' : 'tag'} size={16} color={textMuted} />
      <ThemedText variant="caption" tone="muted" style={styles.text}>
        {orderId
          ? `${props.orderId ? 'Your next message is' : 'This chat was'} about order ${shortOrderNumber(orderId)}.`
          : 'Your next message is about the product you were viewing.'}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: TOKENS.touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    paddingVertical: TOKENS.space[1],
    paddingHorizontal: TOKENS.space[4],
    borderBottomWidth: 1,
  },
  text: { flex: 1 },
});
