/*
 * Offers to finish the check of an order, and asks once more before it calls finish. It renders
 * nothing while a line is outstanding, good goods wait for stock or a save is held, so the
 * question comes last in the flow.
 */
import { Button, Question } from '@marevo/ui';
import { useState } from 'react';
import type { ReceivingSheet } from '../records/GoodsReceiving';
import { goodsForStock } from './GoodsToStock';
import type { Receiving } from './useReceiving';

interface FinishCountProps {
  receiving: Receiving;
  sheet: ReceivingSheet;
}

/** Ends the counting of an order, once all its goods are counted and in stock. */
export function FinishCount({ receiving, sheet }: FinishCountProps) {
  const { mayCount, held, isFresh, running, failure, finish } = receiving;
  const [isAsked, setIsAsked] = useState(false);
  // Before the handover there is nothing to finish either, so AWAITING_RECEIPT hides the button
  // just as CLOSED does.
  const isOver = sheet.receipt_status === 'CLOSED' || sheet.receipt_status === 'AWAITING_RECEIPT';
  // Counting alone is not enough: with 0 outstanding but 10 accepted goods not posted, the order
  // is still open.
  const isOpen = sheet.lines.some(({ outstanding }) => outstanding > 0) || goodsForStock(sheet).length > 0;
  if (!mayCount || held || isOver || isOpen) return null;
  const disabled = !isFresh || running !== undefined;
  if (!isAsked) {
    return (
      <Button block disabled={disabled} onPress={() => setIsAsked(true)}>
        Finish checking
      </Button>
    );
  }
  return (
    <Question
      plain
      title="Finish checking this order? No further counts can be saved."
      yes="Yes, finish"
      no="Go back"
      disabled={disabled}
      busy={running === 'finish'}
      failure={failure?.action === 'finish' ? failure.text : undefined}
      onYes={() => void finish()}
      onNo={() => setIsAsked(false)}
    />
  );
}
