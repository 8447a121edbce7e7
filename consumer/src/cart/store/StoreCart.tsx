import { AnswerAlert, InlineAlert, Stack, TapShield, useHasChanged, useIsWide, useNetworkStatus } from '@marevo/ui';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import { CheckCartButton } from '../CheckCartButton';
import type { CartViewProps } from '../cartViewProps';
import type { QuantityEditor } from './BuildQuantity';
import { CartSummary } from './CartSummary';
import { StoreCard } from './StoreCard';

/** Goods, by the shop that sends them. */
export function StoreCart({ items, version, contents, changes }: CartViewProps) {
  const { online } = useNetworkStatus();
  const isWide = useIsWide();
  // Held here, so that what is typed stays when its line is scrolled away.
  const [opened, setOpened] = useState<{ editing: string; typed: string }>();
  const editing = opened?.editing;
  const wasEdited = useHasChanged(editing);
  const [openedFor, setOpenedFor] = useState(version);
  // What was typed for an older cart is done or out of date.
  if (openedFor !== version) {
    setOpenedFor(version);
    setOpened(undefined);
  }
  const editor = useMemo(
    (): QuantityEditor => ({
      editing,
      edit: (lineId, typed) => setOpened({ editing: lineId, typed }),
      close: () => setOpened(undefined),
    }),
    [editing],
  );
  const { hasPartsOrBuild, hasHealth } = contents;
  const { notice, needsCheck, readFailed } = changes;
  // A shop stays where it was seen: once its first thing is taken out, the next tap must not meet another shop's goods.
  const [seen, setSeen] = useState<readonly string[]>([]);
  const stores = cartStores(items, seen);
  const added = stores.map(({ key }) => key).filter((key) => !seen.includes(key));
  if (added.length > 0) setSeen([...seen, ...added]);
  return (
    <Stack gap={4}>
      {(hasPartsOrBuild || hasHealth) && !online && (
        <InlineAlert tone="info">Connect to change your cart or order.</InlineAlert>
      )}
      {notice && (
        <AnswerAlert
          key={notice.at}
          tone="alert"
          title={notice.isUnclear ? 'Check your cart' : 'Your cart was not changed'}
        >
          {notice.text}
        </AnswerAlert>
      )}
      {(needsCheck || notice?.isUnclear || (hasPartsOrBuild && readFailed)) && <CheckCartButton changes={changes} />}
      <View style={isWide ? styles.columns : styles.column}>
        <Stack gap={4} style={isWide && styles.stores}>
          {stores.map(({ key, lines }) => (
            <StoreCard
              key={key}
              storeKey={key}
              lines={lines}
              isApart={stores.length > 1 && !hasPartsOrBuild}
              contents={contents}
              changes={changes}
              editor={editor}
              typed={opened?.typed}
            />
          ))}
          {/* Where "25" or "Cancel" was, "Remove" stands once the editor has closed: a second tap must not meet it. */}
          {wasEdited && editing === undefined && <TapShield forNewcomer />}
        </Stack>
        <View style={isWide && styles.summary}>
          <CartSummary items={items} contents={contents} changes={changes} isEditing={editing !== undefined} />
        </View>
      </View>
    </Stack>
  );
}

interface CartStore {
  key: string;
  lines: [CartItem, ...CartItem[]];
}

/** The lines by the shop that sends them. Shops that were on screen keep their places, and new ones follow. */
function cartStores(items: readonly CartItem[], seen: readonly string[]): CartStore[] {
  const stores = new Map<string, CartStore>();
  for (const item of items) {
    const key = item.merchantId || item.cart_item_id;
    const store = stores.get(key);
    if (store) store.lines.push(item);
    else stores.set(key, { key, lines: [item] });
  }
  const placeOf = ({ key }: CartStore) => (seen.includes(key) ? seen.indexOf(key) : seen.length);
  return [...stores.values()].sort((one, other) => placeOf(one) - placeOf(other));
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  column: { gap: 16 },
  stores: { flex: 1 },
  summary: { width: 360 },
});
