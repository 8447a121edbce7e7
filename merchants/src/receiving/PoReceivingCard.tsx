/*
 * Reads the receiving state of one order and hands it to the parts that count, save, post and
 * finish. All of them share the single object from useReceiving, so a held save or a running
 * action in one part blocks the others. Without a sheet the card shows just why there is none;
 * once it has one, a lost connection or a failed read adds a notice and leaves the sheet in view.
 * The save part also stays while a save is held, even if the order no longer takes counts, so that
 * its outcome can still be settled.
 */
import { AnswerAlert, Card, Divider, failureOf, InlineAlert, IntoView, LoadError, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { Finding } from '../shared/Finding';
import { ReadFailed } from '../shared/ReadFailed';
import { CountLine } from './CountLine';
import { FinishCount } from './FinishCount';
import { GoodsToStock } from './GoodsToStock';
import { ReceivingRecords } from './ReceivingRecords';
import { SaveCounts } from './SaveCounts';
import { useReceiving } from './useReceiving';

export interface PoReceivingCardProps {
  orderId: string;
}

/** Counts what arrived, line by line. */
export function PoReceivingCard({ orderId }: PoReceivingCardProps) {
  const receiving = useReceiving(orderId);
  const { query, isReady, mayCount, message, checks, check, isLocked } = receiving;
  const { data: sheet, isError } = query;
  // False when connected, so it can be rendered as it is.
  const offline = !isReady && <InlineAlert>Connect to check received goods.</InlineAlert>;
  // Being offline is checked before the error, so the user is told to connect first.
  if (!sheet) {
    if (offline) return offline;
    if (isError) return <LoadError {...failureOf(query)} />;
    return <Finding text="Checking received goods…" />;
  }
  const { lines, can_receive, receipt_status } = sheet;
  // Counting starts with the handover. Until then this notice takes the place of the whole card,
  // the records included.
  if (receipt_status === 'AWAITING_RECEIPT' && !can_receive) {
    const whoCounts = mayCount ? 'You can count the goods here' : 'A member of the business can count the goods';
    return (
      <InlineAlert>
        {`${whoCounts} after the handover. If something is wrong with them now, use Get help with this order.`}
      </InlineAlert>
    );
  }
  const isFinished = receipt_status === 'CLOSED';
  // With 4 outstanding, a user who may not count is told that a member must do it; with 0 there is
  // nothing left to ask for.
  const waitsForOthers = !mayCount && can_receive && lines.some(({ outstanding }) => outstanding > 0);
  return (
    <Card>
      <Stack>
        <Stack gap={1}>
          <IntoView on={isFinished ? 1 : 0}>
            <ThemedText variant="heading">{isFinished ? 'Goods check finished' : 'Check your goods'}</ThemedText>
          </IntoView>
          {mayCount && (
            <ThemedText tone="muted">
              Only record goods you have checked. Your delivery PIN is a separate handover confirmation.
            </ThemedText>
          )}
          {waitsForOthers && (
            <ThemedText tone="muted">A member of the business must count and record these goods.</ThemedText>
          )}
        </Stack>
        {isError && <ReadFailed query={query} />}
        {message && <AnswerAlert tone="success">{message}</AnswerAlert>}
        {lines.map((line) => (
          <Fragment key={line.line_id}>
            <Divider />
            <CountLine
              line={line}
              check={checks[line.line_id]}
              canCount={can_receive && mayCount}
              isLocked={isLocked}
              onCheck={check}
            />
          </Fragment>
        ))}
        <Divider />
        {(can_receive || receiving.held) && mayCount && <SaveCounts receiving={receiving} lines={lines} />}
        <GoodsToStock receiving={receiving} sheet={sheet} />
        <FinishCount receiving={receiving} sheet={sheet} />
        {offline}
        <ReceivingRecords orderId={orderId} receipts={sheet.receipts} disabled={receiving.running !== undefined} />
      </Stack>
    </Card>
  );
}
