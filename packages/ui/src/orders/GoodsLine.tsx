import { StyleSheet } from 'react-native';
import { Text } from '../controls/text/Text';
import { ThemedText } from '../controls/text/ThemedText';
import { Row } from '../layout/Row';

/** One thing that was ordered, as its row names it. */
export interface OrderedThing {
  name: string;
  /** Its shop has closed its part: it never comes. */
  isCancelled: boolean;
}

/** All goods of an order, for screen readers. */
export const goodsText = (goods: readonly OrderedThing[] = []): string =>
  goods.map(({ name, isCancelled }) => (isCancelled ? `${name} (cancelled)` : name)).join(', ');

const NO_BREAK_SPACE = '\u00A0';

/**
 * What was ordered, in one line, which keeps its height until the goods are read. A long name gets only its share of the
 * line, so that it hides none of the others.
 */
export function GoodsLine({ goods = [] }: { goods?: readonly OrderedThing[] }) {
  const shown = goods.length > 3 ? goods.slice(0, 2) : goods;
  const last = shown.length - 1;
  const more = goods.length - shown.length;
  return (
    <Row gap={1}>
      {shown.map(({ name, isCancelled }, index) => (
        <ThemedText
          // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold the same thing twice.
          key={index}
          variant="bodySmall"
          numberOfLines={1}
          style={index === last ? styles.last : [styles.first, { maxWidth: `${100 / shown.length}%` }]}
        >
          <Text style={isCancelled && styles.cancelled}>{name}</Text>
          {index < last && ','}
        </ThemedText>
      ))}
      {more > 0 && <ThemedText variant="bodySmall">{`+${more}`}</ThemedText>}
      {goods.length === 0 && <ThemedText variant="bodySmall">{NO_BREAK_SPACE}</ThemedText>}
    </Row>
  );
}

const styles = StyleSheet.create({
  first: { flexShrink: 0 },
  // Takes what the others leave.
  last: { flexShrink: 1 },
  cancelled: { textDecorationLine: 'line-through' },
});
