/*
 * Puts the receiving of an order on one card: its status, its lines with their fields, earlier
 * receipts, and the buttons to save and to finish. Typing goes into one shared count, saving sends
 * that count as a step of the order, and the outcome shows at the bottom under the name of the
 * step.
 */
import { AnswerAlert, Button, Card, Divider, formatDate, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { StepOutcome } from '../../page/StepOutcome';
import { businessOrderText } from '../businessOrderText';
import type { OrderPartProps } from '../useBusinessOrder';
import { FinishCounting } from './FinishCounting';
import { ReceiptLine } from './ReceiptLine';
import { useCount } from './useCount';

/** What was counted so far, and the fields to count what has just arrived. */
export function WhatArrived({ order, open }: OrderPartProps) {
  const { receipt } = order;
  const { busy, running } = open;
  // Called once here and handed down, so that the lines, the save button and `FinishCounting` work
  // on the same count and agree on whether it is unsaved.
  const count = useCount({ order, open });
  // `canCount` and `canSave` differ on purpose. After an unclear save the held count can be sent
  // again even if the order takes no new counts: the fields are then gone, but the button stays.
  // While it is held, fields that still show are locked, because the save sends the held lines
  // under their old key and not what is typed.
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">What arrived?</ThemedText>
          <ThemedText tone="muted">{businessOrderText(receipt.status)}</ThemedText>
        </Stack>
        {receipt.lines.map((line) => (
          <Fragment key={line.id}>
            <Divider />
            <ReceiptLine line={line} count={count.canCount ? count : undefined} disabled={busy || count.isUnclear} />
          </Fragment>
        ))}
        {receipt.receipts.length > 0 && <Divider />}
        {receipt.receipts.map(({ number, at }) => (
          <ThemedText key={number} tone="muted">
            {`Receipt ${number} · ${formatDate(at)}`}
          </ThemedText>
        ))}
        {count.isUnclear && (
          <InlineAlert tone="warning">
            Your last count may have been saved. Save it again to be sure: it is counted only once.
          </InlineAlert>
        )}
        {count.isWrong && <AnswerAlert tone="alert">Check the numbers against what was ordered.</AnswerAlert>}
        {count.canSave && (
          <Button block disabled={busy} loading={running === 'receive'} onPress={count.save}>
            Save what arrived
          </Button>
        )}
        <FinishCounting order={order} open={open} count={count} />
        <StepOutcome
          work={open}
          done={{
            receive: 'Your count was saved. Check the updated receipt.',
            'close-receiving': 'Receiving closed.',
          }}
        />
      </Stack>
    </Card>
  );
}
