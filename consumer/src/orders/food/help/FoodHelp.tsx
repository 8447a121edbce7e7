import { Button, InlineAlert, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import type { ConsumerNavigation } from '../../../navigation/ConsumerScreen';
import { CLOSED_LINE_STATES, type OrderRecord } from '../../../records/orders/orderRecord';
import { SupportContact } from '../../support/SupportContact';
import { FoodCase } from './FoodCase';
import { FoodRefunds } from './FoodRefunds';
import { FoodReportForm } from './FoodReportForm';
import { useFoodHelp } from './useFoodHelp';
import { useFoodReport } from './useFoodReport';

/** Reports problems with a food order, and follows them and their refunds. */
export const FoodHelp = memo(function FoodHelp({ record }: { record: OrderRecord }) {
  const orderId = record.order.order_id;
  const navigation = useNavigation<ConsumerNavigation>();
  const help = useFoodHelp(orderId);
  const draft = useFoodReport(record);
  const { online, reports, refunds, areRefundsRead, allFresh, busy, foundId } = help;
  const isCancelledPaid =
    record.payment?.state === 'PAID' && record.lines.every(({ line_state }) => CLOSED_LINE_STATES.has(line_state));
  const isMoneyMissed = areRefundsRead && refunds.every(({ refund_status }) => refund_status === 'REJECTED');
  return (
    <Stack gap={4}>
      <ThemedText variant="heading">Need help with your food?</ThemedText>
      {reports.map((report) => {
        const card = <FoodCase key={report.dispute_id} report={report} help={help} />;
        return report.dispute_id === foundId ? <IntoView key={report.dispute_id}>{card}</IntoView> : card;
      })}
      <FoodRefunds refunds={refunds} />
      {isCancelledPaid && isMoneyMissed && <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>}
      {draft.form.isOpen ? (
        <FoodReportForm record={record} draft={draft} help={help} />
      ) : (
        <Button block icon="warning" variant="secondary" disabled={!online || busy} onPress={draft.form.open}>
          Report a problem
        </Button>
      )}
      <SupportContact
        orderId={orderId}
        buttonLabel="Talk to Marevo or cancel order"
        onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })}
      />
      {!(allFresh && reports.length === 0 && refunds.length === 0) && (
        <Row>
          <Button variant="secondary" size="sm" icon="refresh" disabled={!online || busy} onPress={help.refresh}>
            Check my reports and refunds
          </Button>
        </Row>
      )}
      {!allFresh && (
        <InlineAlert tone="warning">
          {online
            ? 'Checking your latest reports and refund status. Refresh if an update does not arrive.'
            : 'Connect to report a problem or check the latest refund status.'}
        </InlineAlert>
      )}
    </Stack>
  );
});
