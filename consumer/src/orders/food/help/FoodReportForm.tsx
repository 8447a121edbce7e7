import { AnswerAlert, Button, Card, InlineAlert, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { OrderRecord } from '../../../records/orders/orderRecord';
import { Muted } from '../../Muted';
import { AffectedFood } from './AffectedFood';
import { FOOD_ISSUES, type FoodIssue } from './foodIssues';
import type { FoodHelpState } from './useFoodHelp';
import type { FoodReportDraft } from './useFoodReport';

interface FoodReportFormProps {
  record: OrderRecord;
  draft: FoodReportDraft;
  help: FoodHelpState;
}

/** Asks for the problem, the food concerned and the details, one after the other. */
export const FoodReportForm = ({ record, draft, help }: FoodReportFormProps) => (
  <Card>
    <Stack gap={4}>
      {draft.issue ? (
        <AboutIssue issue={draft.issue} record={record} draft={draft} help={help} />
      ) : (
        <IssueChoice draft={draft} busy={help.busy} />
      )}
      <Row>
        <Button variant="secondary" disabled={help.busy} onPress={draft.form.clear}>
          Close
        </Button>
      </Row>
    </Stack>
  </Card>
);

const IssueChoice = ({ draft, busy }: { draft: FoodReportDraft; busy: boolean }) => (
  <>
    <ThemedText variant="heading">What went wrong?</ThemedText>
    <Stack gap={2}>
      {FOOD_ISSUES.filter(({ isUsual }) => isUsual || draft.showsAll).map((issue) => (
        <Button
          key={issue.type}
          block
          size="lg"
          variant="secondary"
          icon={issue.icon}
          disabled={busy}
          onPress={() => draft.chooseIssue(issue)}
        >
          {issue.label}
        </Button>
      ))}
    </Stack>
    {!draft.showsAll && (
      <Button variant="secondary" disabled={busy} onPress={draft.showAll}>
        Other problems
      </Button>
    )}
  </>
);

function AboutIssue({ issue, record, draft, help }: FoodReportFormProps & { issue: FoodIssue }) {
  const problem = help.writes.failureOf('report');
  return (
    <>
      <ThemedText variant="heading">{issue.label}</ThemedText>
      <Row>
        <Button variant="secondary" size="sm" disabled={help.busy} onPress={draft.changeIssue}>
          Change problem
        </Button>
      </Row>
      {issue.type === 'OTHER' && (
        <InlineAlert tone="warning">If the food looks unsafe, do not eat it. Report the problem promptly.</InlineAlert>
      )}
      {draft.asksForLine && <LineChoice record={record} draft={draft} busy={help.busy} />}
      {issue.item && draft.lineId && <AffectedFood draft={draft} busy={help.busy} />}
      {draft.isComplete && (
        <>
          <TextInput label="Tell us more (optional)" multiline value={draft.details} onChangeText={draft.write} />
          <Muted text="Marevo will check your report. A refund is not automatic." />
          {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
          {problem && !help.casesFresh && (
            <Button block variant="secondary" disabled={!help.online || help.busy} onPress={help.refresh}>
              Check again
            </Button>
          )}
          <Button block size="lg" loading={help.busy} disabled={!help.canSend} onPress={() => help.sendReport(draft)}>
            {help.hasReport(draft) ? 'See existing report' : 'Send report to Marevo'}
          </Button>
        </>
      )}
    </>
  );
}

function LineChoice({ record, draft, busy }: Pick<FoodReportFormProps, 'record' | 'draft'> & { busy: boolean }) {
  const nameOf = (merchantId: string) => record.food_restaurants?.find(({ id }) => id === merchantId)?.name ?? 'Food';
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">Which food order?</ThemedText>
      {record.lines.map(({ order_line_id, merchant_id }, index) => {
        const isChosen = order_line_id === draft.lineId;
        return (
          <Button
            key={order_line_id}
            block
            size="lg"
            variant={isChosen ? 'primary' : 'secondary'}
            selected={isChosen}
            disabled={busy}
            onPress={() => draft.chooseLine(order_line_id)}
          >
            {`${nameOf(merchant_id)} — part ${index + 1}`}
          </Button>
        );
      })}
    </Stack>
  );
}
