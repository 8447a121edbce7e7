import { DiscoveryPhoto, FittingText, formatUgx, MediaPlaceholder, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { CartItem } from '../../api/calls/cart';
import type { CartKind } from '../model/cartKind';
import { lineTotal } from '../model/checkoutTotal';
import { lineFacts } from './lineFacts';

interface SummaryLineProps {
  item: CartItem;
  kind: CartKind;
}

/** One item of the order, with all that its buyer should check. */
export function SummaryLine({ item, kind }: SummaryLineProps) {
  const isPlain = kind === 'plain' || kind === 'health';
  const isShort = isPlain && !item.health_purchase && !item.motors_purchase;
  return (
    <View style={styles.line}>
      <LinePhoto item={item} kind={kind} />
      <View style={styles.texts}>
        <ThemedText numberOfLines={isShort ? 1 : undefined}>{`${item.quantity} × ${item.productName}`}</ThemedText>
        {lineFacts(item, kind).map((fact) => (
          <ThemedText key={fact} variant="caption" tone="muted">
            {fact}
          </ThemedText>
        ))}
      </View>
      <FittingText variant="numeric" style={styles.price}>
        {formatUgx(lineTotal(item))}
      </FittingText>
    </View>
  );
}

function LinePhoto({ item, kind }: SummaryLineProps) {
  const isFood = kind === 'food';
  if (!isFood && !item.motors_purchase) return null;
  const size = isFood ? FOOD_SIZE : PART_SIZE;
  return (
    <DiscoveryPhoto
      aria-hidden
      uri={isFood ? item.foodPhotoUrl : item.productPhotoUrl}
      baseUrl={getApiBaseUrl()}
      resizeMode="cover"
      fallback={<MediaPlaceholder label={isFood ? 'No food photo' : ''} height={size} style={{ width: size }} />}
      style={[styles.photo, { width: size, height: size }]}
    />
  );
}

const FOOD_SIZE = 64;
const PART_SIZE = 56;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  photo: { borderRadius: TOKENS.radius.md },
  texts: { flex: 1, gap: 2 },
  price: { textAlign: 'right' },
});
