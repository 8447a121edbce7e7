/*
 * Lays out one month's report as cards and lists: totals, limits, money by name, orders, requests,
 * prices and, if there is any, the activity history. Everything shown comes from the report it is
 * given; only the spending table is fetched, when its button is pressed. A tap on an order goes up
 * through onSeeOrder, and the state of that read comes back in order, which puts the spinner or
 * the problem into the matching card. The parent replaces this whole report while an order's
 * records are shown.
 */
import { AnswerAlert, Button, countOf, formatDate, IntoView, Stack, TapShield, ThemedText } from '@marevo/ui';
import { Fragment, useState } from 'react';
import { exportBusinessFinance } from '../../api/calls/businessFinance';
import type { ActivityRecord, BusinessFinanceReport, FinanceOrder, MoneyByName } from '../../records/business/finance';
import { ExportButton } from './ExportButton';
import { saveCsv, saveJson } from './exportFiles';
import { ofMonth } from './ofMonth';
import { RecordCard } from './RecordCard';
import { RecordSection } from './RecordSection';
import { recordedMoney, recordWord } from './recordTexts';

interface MonthReportProps {
  /**
   * Also handed over as it stands by "Export all report records", so values added to it for
   * display would end up in the file.
   */
  report: BusinessFinanceReport;
  /**
   * True while a first read is under way. Both exports and every "See records" button are then
   * disabled, so a second order can't be opened during the read.
   */
  busy: boolean;
  /** The order whose records are being read, could not be read, or were looked at last. */
  order?: { id: string; isReading: boolean; problem?: string };
  /**
   * Gets the order's id. After a failed read, another tap on the same order tries again.
   */
  onSeeOrder: (id: string) => void;
}

/** What was recorded about the money of one month. */
export function MonthReport({ report, busy, order, onSeeOrder }: MonthReportProps) {
  // Business and month are those of the report, not of the month field, so the table that is
  // exported belongs to what is on screen. The answer is checked against the same two values by
  // ofMonth.
  const { businessId, month, totals, audit } = report;
  // Brings the orders back into view when the user returns from one of them.
  const [OrdersPlace] = useState(() => (order ? IntoView : Fragment));
  // OrdersPlace keeps the component chosen at mount. The first tap on an order sets order but
  // leaves Fragment in place; coming back mounts the report anew with order set, which gives
  // IntoView. If the choice were made on each render, that first tap would change the element
  // type, and React would rebuild the order list and lose its state.
  return (
    <Stack gap={5}>
      <RecordCard
        title={`${month} · Recorded amounts`}
        lines={[
          `Payments: ${recordedMoney(totals.recordedCollections)}`,
          `Refunds completed: ${recordedMoney(totals.completedPayouts)}`,
          `Net: ${recordedMoney(totals.net)}`,
          `Money set aside: ${recordedMoney(totals.reserved)}`,
          `${countOf(totals.needsCheck, 'order needs', 'orders need')} checking`,
        ]}
      >
        <ExportButton
          label="Export spending table"
          disabled={busy}
          load={async () => ofMonth({ businessId, month }, await exportBusinessFinance(businessId, month)).csv}
          save={(csv) => saveCsv(month, csv)}
          failureText="Could not export the report."
        />
      </RecordCard>
      <RecordSection
        title="Spending limits"
        rows={report.budgets}
        keyOf={({ scope, label }) => `${scope} ${label}`}
        empty="No spending limits set for this month."
      >
        {({ label, limit, reserved, remaining }) => (
          <RecordCard
            title={label}
            lines={[
              `Limit: ${recordedMoney(limit)}`,
              `Set aside: ${recordedMoney(reserved)}`,
              `Left to authorize: ${recordedMoney(remaining)}`,
            ]}
          />
        )}
      </RecordSection>
      <MoneyBy title="Money by supplier" rows={report.suppliers} />
      <MoneyBy title="Money by department" rows={report.departments} />
      <MoneyBy title="Money by project" rows={report.projects} />
      <OrdersPlace>
        <RecordSection
          title="Orders, bills and deliveries"
          rows={report.orders}
          keyOf={idOf}
          rowHeight={170}
          empty="No matching wholesale orders."
        >
          {({ id, number, supplier, match, invoiceTotal }: FinanceOrder) => (
            <RecordCard
              title={`${number} · ${supplier}`}
              lines={[`${recordWord(match.status)} · ${recordedMoney(invoiceTotal)}`]}
            >
              {order?.id === id && order.problem && <AnswerAlert tone="alert">{order.problem}</AnswerAlert>}
              <Button
                variant="secondary"
                about={number}
                loading={order?.id === id && order.isReading}
                disabled={busy}
                onPress={() => onSeeOrder(id)}
              >
                See records
              </Button>
            </RecordCard>
          )}
        </RecordSection>
      </OrdersPlace>
      <RecordSection title="Buying requests and approvals" rows={report.requests} keyOf={idOf}>
        {({ title, status, maximum, department, project }) => (
          <RecordCard
            title={title}
            lines={[`${recordWord(status)} · ${recordedMoney(maximum)}`, `${department} · ${project}`]}
          />
        )}
      </RecordSection>
      <RecordSection title="Price requests and replies" rows={report.quotes} keyOf={({ rfq_number }) => rfq_number}>
        {({ rfq_number, status, quotes }) => (
          <RecordCard
            title={`${rfq_number} · ${recordWord(status)}`}
            lines={quotes.map(
              (quote) => `Price ${quote.version} · ${recordedMoney(quote.goods_total)} · ${recordWord(quote.status)}`,
            )}
          />
        )}
      </RecordSection>
      {audit && audit.length > 0 && (
        <RecordSection title="Activity history" rows={audit} keyOf={idOf} rowHeight={24}>
          {({ action, created_at }: ActivityRecord) => (
            <ThemedText>{`${recordWord(action)} · ${formatDate(created_at)}`}</ThemedText>
          )}
        </RecordSection>
      )}
      <ExportButton
        label="Export all report records"
        disabled={busy}
        load={() => report}
        save={(records) => saveJson(`report-${month}`, records)}
        failureText="Could not export the records."
      />
      <TapShield />
    </Stack>
  );
}

/**
 * Defined below the component that uses it, which works because MonthReport runs only after the
 * whole module has been loaded.
 */
const idOf = ({ id }: { id: string }) => id;

/** Two suppliers may have the same name. */
const moneyKey = ({ label, paid, returned }: MoneyByName) => `${label} ${paid} ${returned}`;

/**
 * Suppliers, departments and projects have rows of the same shape, so they share this list. No
 * empty text is passed: a report without departments shows just the title "Money by department".
 * It stands outside MonthReport so that its identity stays the same between renders and React
 * keeps the lists mounted.
 */
const MoneyBy = ({ title, rows }: { title: string; rows: MoneyByName[] }) => (
  <RecordSection title={title} rows={rows} keyOf={moneyKey} rowHeight={90}>
    {({ label, paid, returned }) => (
      <RecordCard title={label} lines={[`Payments ${recordedMoney(paid)} · Returned ${recordedMoney(returned)}`]} />
    )}
  </RecordSection>
);
