/*
 * Lists the lines of an order with their prices and lets the buyer change the quantities. The
 * draft holds the typed text, and its presence switches the card into editing: each row gets an
 * input, and the buttons to save or cancel replace "Change quantities". An order with an rfq_id
 * shows a note in place of those buttons. Amounts per row come from the quote, matched by product.
 */
import { Button, Card, CountInput, countProblem, Stack, ThemedText, typedCount } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { ReadFailed } from '../../shared/ReadFailed';
import { GoodsRow } from '../goods/GoodsRow';
import { DraftFailure } from './DraftFailure';
import type { Draft } from './useDraft';

/** The goods of a draft at today's price, and their quantities to change. */
export function DraftGoods({ draft }: { draft: Draft }) {
  const { order, quote, isPriced, quoteRead, typed, mayPlace, busy } = draft;
  // Typed text is kept by product id, and a line without an entry counts with its ordered
  // quantity. With lines of 3 and 5, typing 0 for the first gives '0' and '5', so this is false;
  // only 0 for both makes it true. The save button then points to "Cancel order", and that message
  // goes before the one about quantities to correct.
  const removesAll =
    typed && order.lines.every((line) => typedCount(typed[line.merchant_product_id] ?? String(line.quantity)) === '0');
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Check your goods</ThemedText>
        {quoteRead.isFetching && !quote && <ThemedText tone="muted">Checking prices and stock…</ThemedText>}
        {quoteRead.isError && <ReadFailed compact query={quoteRead} />}
        {order.lines.map((line) => {
          const { merchant_product_id: id, quantity } = line;
          // Matched by product id, since the order and the quote are separate records. Without a
          // quote or a matching line this is undefined, and the row gets no amount.
          const priced = quote?.lines.find(({ merchant_product_id }) => merchant_product_id === id);
          return (
            <GoodsRow
              key={line.line_id ?? id}
              line={line}
              piecesText="items in each"
              pictureSize={72}
              amount={priced && moneyText(priced.line_total)}
            >
              {typed && (
                <CountInput
                  label="Quantity (0 to remove)"
                  value={typed[id] ?? String(quantity)}
                  error={countProblem(typed[id] ?? '')}
                  onChangeText={(text) => draft.typeQuantity(id, text)}
                />
              )}
            </GoodsRow>
          );
        })}
        {quote && (
          <ThemedText variant="heading">{`Goods: ${isPriced ? moneyText(quote.goods_total) : '…'}`}</ThemedText>
        )}
        <DraftFailure draft={draft} part="goods" />
        {order.rfq_id ? (
          <ThemedText tone="muted">These quantities belong to your agreed price.</ThemedText>
        ) : typed ? (
          <Stack gap={2}>
            <Button
              block
              disabled={busy}
              waitsFor={
                removesAll
                  ? 'To remove all goods, use "Cancel order" below.'
                  : !draft.canSaveQuantities && 'Correct the quantities above.'
              }
              loading={draft.running === 'goods'}
              onPress={draft.saveQuantities}
            >
              Save quantities
            </Button>
            <Button block variant="secondary" disabled={draft.running !== undefined} onPress={draft.dropQuantities}>
              Cancel changes
            </Button>
          </Stack>
        ) : (
          mayPlace && (
            <Button block variant="secondary" disabled={busy} onPress={draft.editQuantities}>
              Change quantities
            </Button>
          )
        )}
      </Stack>
    </Card>
  );
}
