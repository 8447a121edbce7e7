/*
 * Shows the recorded money of one month, and in its place the records of one order once they are
 * read. The typed month lives here, while useMonthRecords holds the month that was asked for. The
 * current month is read on opening; after any typing nothing is read until the button is pressed.
 */
import { AnswerAlert, Button, CountInput, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { monthNow } from '../page/kampalaToday';
import { MonthReport } from './MonthReport';
import { OrderRecords } from './OrderRecords';
import { useMonthRecords } from './useMonthRecords';

/**
 * The whole text must match, so 2026-01 passes, but 2026-1, 2026-13 and 2026-012 do not.
 */
const isMonth = (text: string) => /^20\d\d-(0[1-9]|1[0-2])$/.test(text);

/** What was recorded about the money of the business, month by month. */
export function BusinessFinance() {
  const [month, setMonth] = useState(() => monthNow());
  // The hook uses this month only as its first value. Later typing reaches it through hide and
  // readMonth.
  const { report, order, hide, readMonth, seeOrder, closeOrder } = useMonthRecords(month);
  const busy = report.isReading || (order?.isReading ?? false);
  // An order's problem is told here only while its records are on screen. When its first read
  // fails, the order's own card tells it.
  const problem = report.problem ?? (order?.records && order.problem);
  // Records on screen are read again without a tap: if that fails, the message must not scroll the page to itself.
  const Problem = report.records ? InlineAlert : AnswerAlert;

  return (
    <Stack gap={4}>
      <ThemedText variant="heading" accessibilityRole="header">
        Money and records
      </ThemedText>
      <InlineAlert tone="warning">
        These records show amounts recorded in Marevo. They are not bank statements or tax invoices. Check payment
        confirmation before treating an amount as received.
      </InlineAlert>
      <CountInput
        inputMode="text"
        label="Month (YYYY-MM)"
        value={month}
        editable={!busy}
        onChangeText={(text) => {
          // The old records go away with the first changed character, so they are not taken for
          // those of the month being typed.
          setMonth(text);
          hide();
        }}
      />
      <Button disabled={busy || !isMonth(month)} onPress={() => readMonth(month)}>
        Get records
      </Button>
      {report.isReading && <ThemedText accessibilityLiveRegion="polite">Checking records…</ThemedText>}
      {problem && <Problem tone="alert">{problem}</Problem>}
      {order?.records ? (
        <OrderRecords key={order.id} records={order.records} onBack={closeOrder} />
      ) : (
        report.records && <MonthReport report={report.records} busy={busy} order={order} onSeeOrder={seeOrder} />
      )}
    </Stack>
  );
}
