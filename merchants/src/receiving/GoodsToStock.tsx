/*
 * Finds the receipt lines with good goods that have no posting time, and offers each of them for
 * posting to stock. The target product is worked out on each render from the binding, the user's
 * pick and the choices on the order line. Pressing the button hands the receipt line's id and that
 * target to addToStock. The same id then marks the running action and a failure, so the spinner
 * and the error appear at the right goods.
 */
import { AnswerAlert, Button, countOf, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { ReceivingSheet, SavedReceipt } from '../records/GoodsReceiving';
import type { Receiving } from './useReceiving';

interface GoodsToStockProps {
  receiving: Receiving;
  sheet: ReceivingSheet;
}

/** Good goods that were counted and are not in the buyer's stock yet. */
export const goodsForStock = ({ receipts }: ReceivingSheet) =>
  receipts.flatMap(({ lines }) => lines).filter(({ accepted, posted_at }) => accepted > 0 && !posted_at);

/** Lets the buyer add those goods to their stock, each to its matching product. */
export function GoodsToStock({ receiving, sheet }: GoodsToStockProps) {
  const waiting = goodsForStock(sheet);
  // Assisted sessions do not get this part at all, even when goods are waiting.
  if (receiving.assisted || waiting.length === 0) return null;
  return (
    <Stack>
      <ThemedText variant="heading">Good goods not added to stock yet</ThemedText>
      {waiting.map((goods) => (
        <AddToStock key={goods.receipt_line_id} goods={goods} receiving={receiving} sheet={sheet} />
      ))}
    </Stack>
  );
}

interface AddToStockProps extends GoodsToStockProps {
  goods: SavedReceipt['lines'][number];
}

/**
 * The goods name their order line by po_line_id; product name and choices come from there. If that
 * line is not found, the title falls back to 'Product' and there are no choices, but goods that
 * are already bound can still be added.
 */
function AddToStock({ goods, receiving, sheet }: AddToStockProps) {
  const { mayCount, isFresh, running, held, failure, addToStock } = receiving;
  const { receipt_line_id: id, base_units, posting_note, buyer_merchant_product_id: bound } = goods;
  // Kept per receipt line, so picking a product for one delivery leaves the others alone.
  const [picked, setPicked] = useState<string>();
  const line = sheet.lines.find(({ line_id }) => line_id === goods.po_line_id);
  const choices = line?.stock_listing_choices ?? [];
  const only = choices.length === 1 ? choices[0]?.id : undefined;
  // A product already bound wins, then the user's pick, then a sole choice. The pick is looked up
  // among the current choices, so one that is no longer offered drops out. With the single choice
  // 'my-rice' the target is set without a pick; with two choices it stays undefined until the user
  // presses one.
  const target = bound ?? choices.find((choice) => choice.id === picked)?.id ?? only;
  // A running action or a held save blocks both picking and adding. Adding needs isFresh as well,
  // while a product can be picked without it.
  const disabled = running !== undefined || held !== undefined;
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{line?.product_name ?? 'Product'}</ThemedText>
      <ThemedText>{`${countOf(base_units, 'item')} to add`}</ThemedText>
      {posting_note && <ThemedText tone="muted">{posting_note}</ThemedText>}
      {!bound && choices.length > 1 && (
        <>
          <ThemedText variant="label">Choose your matching product</ThemedText>
          {choices.map((choice) => (
            <Button
              key={choice.id}
              block
              variant="secondary"
              icon={choice.id === target ? 'check' : undefined}
              selected={choice.id === target}
              disabled={disabled || !mayCount}
              onPress={() => setPicked(choice.id)}
            >
              {choice.label}
            </Button>
          ))}
        </>
      )}
      {target && mayCount && (
        <Button
          block
          disabled={disabled || !isFresh}
          loading={running === id}
          onPress={() => void addToStock(id, target)}
        >
          {`Add ${countOf(base_units, 'item')} to my stock`}
        </Button>
      )}
      {!target && choices.length === 0 && (
        <ThemedText tone="muted">Add the matching product in My Store, then return and check again.</ThemedText>
      )}
      {failure?.action === id && <AnswerAlert tone="alert">{failure.text}</AnswerAlert>}
    </Stack>
  );
}
