import { AmountBeside, FittingText, formatUgx, LargeLettersContext, ThemedText } from '@marevo/ui';
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import { type CartKind, isPartsOrBuild } from '../../cart/cartKind';
import { CartPhoto } from '../../cart/line/CartPhoto';
import { lineTotal } from '../../cart/line/cartTotal';
import { healthCartFacts } from '../../cart/line/healthLines';
import { lineVariant } from '../../cart/line/lineName';
import { purchasePartLines } from '../../cart/line/purchasePartRows';
import { buildContents } from '../../texts/buildContents';

interface SummaryLineProps {
  item: CartItem;
  kind: CartKind;
  /** Another shop sends the same product. */
  isElsewhere?: boolean;
}

/** One item of the order, with all that its buyer should check. `memo`: each choice draws the checkout anew. */
export const SummaryLine = memo(({ item, kind, isElsewhere = false }: SummaryLineProps) => {
  const isPlain = kind === 'plain' || kind === 'health';
  // In large letters, a single line would show hardly a word of the name.
  const isLarge = useContext(LargeLettersContext);
  const isShort = isPlain && !isLarge && !item.health_purchase && !item.motors_purchase;
  return (
    <View style={styles.line}>
      <LinePhoto item={item} kind={kind} />
      <AmountBeside
        style={styles.beside}
        amount={<FittingText variant="numeric">{formatUgx(lineTotal(item))}</FittingText>}
      >
        <View style={styles.texts}>
          <ThemedText numberOfLines={isShort ? 1 : undefined}>{`${item.quantity} × ${item.productName}`}</ThemedText>
          {lineFacts({ item, kind, isElsewhere }).map((fact) => (
            <ThemedText key={fact} variant="caption" tone="muted">
              {fact}
            </ThemedText>
          ))}
        </View>
      </AmountBeside>
    </View>
  );
});

function LinePhoto({ item, kind }: SummaryLineProps) {
  const isFood = kind === 'food';
  if (!isFood && !item.motors_purchase) return null;
  return isFood ? (
    <CartPhoto uri={item.foodPhotoUrl} size={64} missing="No food photo" />
  ) : (
    <CartPhoto uri={item.productPhotoUrl} size={56} missing="" />
  );
}

/** What a buyer should check on an item: what was chosen of it, the seller and the fit of a part, what a pack holds. */
function lineFacts({ item, kind, isElsewhere }: SummaryLineProps): string[] {
  const { merchantBusinessName: seller, conditionLabel, motors_purchase, build_purchase } = item;
  const facts: (string | null | undefined | false)[] = [];
  if (motors_purchase) {
    // The condition of a part stands beside its seller.
    facts.push(lineVariant({ ...item, conditionLabel: null }), [seller, conditionLabel].filter(Boolean).join(' · '));
    facts.push(...purchasePartLines(motors_purchase));
  } else facts.push(lineVariant(item), isElsewhere && seller);
  if (item.health_purchase) facts.push(seller, ...healthCartFacts(item));
  if (isPartsOrBuild(kind) && build_purchase?.pack) {
    const contents = buildContents(build_purchase.pack, item.quantity);
    facts.push(contents && `${contents} total contents`);
  }
  return [...new Set(facts.filter((fact): fact is string => Boolean(fact)))];
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  beside: { flex: 1 },
  texts: { gap: 2 },
});
