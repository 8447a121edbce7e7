import {
  AnswerAlert,
  Button,
  Card,
  ChoiceCard,
  InlineAlert,
  IntoView,
  Row,
  Select,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import type { OrderView } from '../detail/orderView';
import { Muted } from '../Muted';
import { ReturnInstead } from '../returns/ReturnInstead';
import { canReportProblem, problemChoices } from './problemChoices';
import type { OrderActions } from './useOrderActions';

interface ProblemReportProps {
  view: OrderView;
  report: OrderActions['report'];
}

/** Reports a problem with the whole order, once it was received. */
export function ProblemReport({ view, report }: ProblemReportProps) {
  const [isFolded, setFolded] = useState(false);
  if (report.isSent) {
    return (
      <AnswerAlert tone="success">
        Thanks — we've received your report and it's being reviewed. You'll be contacted about any refund.
      </AnswerAlert>
    );
  }
  const { form } = report;
  const canReport = canReportProblem(view);
  const isOpen = form.isOpen && !isFolded;
  if (!isOpen && !canReport) return null;
  const open = () => {
    form.open();
    setFolded(false);
  };
  return (
    <IntoView on={isOpen ? 'open' : 'closed'}>
      {isOpen ? (
        <Card>
          <Stack gap={3}>
            <ThemedText variant="heading">What went wrong?</ThemedText>
            <ThemedText>
              This reports a problem with the whole order. For just one item, use Returns or ask Marevo for help.
            </ThemedText>
            <ReturnInstead orderId={view.orderId} />
            <ProblemChoice view={view} form={form} />
            <TextInput
              label={view.hasParts ? 'Other details (optional)' : 'Describe the problem'}
              placeholder="More details (optional for a selected problem)"
              multiline
              value={form.values.description}
              onChangeText={(description) => form.change({ description })}
            />
            <Row gap={2} evenButtons>
              <Button
                variant="danger"
                loading={report.busy}
                disabled={!report.text || view.closedText !== undefined || !canReport}
                onPress={report.send}
              >
                {report.busy ? 'Submitting…' : 'Submit report'}
              </Button>
              <Button variant="secondary" disabled={report.busy} onPress={() => setFolded(true)}>
                Cancel
              </Button>
            </Row>
            {report.problem && <AnswerAlert tone="alert">{report.problem}</AnswerAlert>}
            {!canReport && <InlineAlert tone="warning">A problem with this order is being looked into.</InlineAlert>}
            <Muted text={view.closedText} />
          </Stack>
        </Card>
      ) : (
        // The reason for a disabled button stands right above, with the status of the order: a line here would push the
        // next button away.
        <Button
          block
          variant="secondary"
          icon="message-warning"
          disabled={view.closedText !== undefined}
          onPress={open}
        >
          {view.hasParts ? 'Report a problem' : 'Report a problem with this order'}
        </Button>
      )}
    </IntoView>
  );
}

/** Buyers of parts tap one of the problems; the others choose from a list. */
function ProblemChoice({ view, form }: Pick<ProblemReportProps, 'view'> & Pick<OrderActions['report'], 'form'>) {
  const { change } = form;
  const { choice } = form.values;
  const choices = problemChoices(view);
  if (view.hasParts && !view.isHealthOnly) {
    return choices.map((text) => (
      <ChoiceCard key={text} label={text} selected={text === choice} onPress={() => change({ choice: text })} />
    ));
  }
  const none = { value: '', label: view.isHealthOnly ? 'Choose what happened' : 'Choose a problem' };
  return (
    <Select
      label={view.isHealthOnly ? 'Choose a problem' : 'What happened?'}
      options={[none, ...choices.map((text) => ({ value: text, label: text }))]}
      value={choice}
      onValueChange={(chosen) => change({ choice: chosen })}
    />
  );
}
