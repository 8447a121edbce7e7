import { AnswerAlert, Button, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { type OrderPricingLine, REPORT_TEXTS } from '../../records/orders/orderPricing';
import type { CounterfeitReportState } from './useCounterfeitReport';

interface CounterfeitReportProps {
  line: OrderPricingLine;
  report: CounterfeitReportState;
}

/** Reports an item that is not genuine, or says how far the report is. A cooked meal has no maker to copy. */
export function CounterfeitReport({ line, report }: CounterfeitReportProps) {
  const { merchant_product_id: id, authenticity_report: state, prepared_food } = line;
  const isOpen = report.openFor === id;
  const problem = isOpen && report.problem && <AnswerAlert tone="alert">{report.problem}</AnswerAlert>;
  if (state) {
    return (
      <>
        <ThemedText variant="caption" tone="muted">
          {REPORT_TEXTS[state]}
        </ThemedText>
        {problem}
        {isOpen && report.note !== '' && <ThemedText>{`Not sent: “${report.note}”`}</ThemedText>}
      </>
    );
  }
  if (prepared_food) return null;
  if (!isOpen) {
    return (
      <Button size="sm" variant="secondary" about={line.name} disabled={report.busy} onPress={() => report.open(id)}>
        Report a suspected counterfeit
      </Button>
    );
  }
  return (
    <Stack gap={3}>
      <TextInput
        label="What makes you think it is not genuine? (optional)"
        multiline
        value={report.note}
        onChangeText={report.setNote}
      />
      {problem}
      <Row wrap>
        <Button loading={report.busy} onPress={() => report.send(id)}>
          Send report
        </Button>
        <Button variant="secondary" disabled={report.busy} onPress={report.close}>
          Cancel
        </Button>
      </Row>
      <ThemedText variant="caption" tone="muted">
        Marevo reviews the report. For a refund or a return, also use Report a problem or Returns on this order.
      </ThemedText>
    </Stack>
  );
}
