/*
 * Lets a customer paste a message, have it checked and report it, and lists the reports made so
 * far. The state and both actions come from useMessageCheck; this component draws the fields and
 * the check button, and hands the same state object to MessageVerdict for the outcome. Sharing
 * that one object means that a new text in the field also clears the verdict, the problems and the
 * confirmation.
 */
import {
  AnswerAlert,
  Badge,
  Button,
  Card,
  codeWords,
  formatDateTime,
  ListGroup,
  ListRow,
  Section,
  Stack,
  TextInput,
} from '@marevo/ui';
import { MessageVerdict } from './MessageVerdict';
import { useMessageCheck } from './useMessageCheck';

/**
 * Compared with the trimmed length: " ab " leaves two letters and keeps the button disabled, while
 * "abc" enables it.
 */
const MIN_LETTERS = 3;

/** Tells whether a message comes from Marevo, and takes reports of those that don't. */
export function MessageCheckSection() {
  const state = useMessageCheck();
  const { content, running, reports } = state;
  return (
    <Section
      title="Check a message"
      description="Paste an SMS, email or chat message that says it is from Marevo. A sender name, number or email address alone does not prove it is real."
    >
      <Card>
        <Stack gap={3}>
          <TextInput label="The message" multiline value={content} onChangeText={state.change} />
          <TextInput label="Who sent it (optional)" value={state.sender} onChangeText={state.setSender} />
          <Button
            loading={running === 'check'}
            disabled={content.trim().length < MIN_LETTERS || running !== undefined}
            onPress={state.sendCheck}
          >
            Check it
          </Button>
          {state.checkProblem && <AnswerAlert tone="alert">{state.checkProblem}</AnswerAlert>}
          <MessageVerdict state={state} />
          {state.confirmation && <AnswerAlert tone="success">{state.confirmation}</AnswerAlert>}
        </Stack>
      </Card>
      {reports.length > 0 && (
        <ListGroup title="Your reports">
          {reports.map(({ report_id, reported_at, status }) => (
            <ListRow
              key={report_id}
              icon="flag"
              title={`Reported ${formatDateTime(reported_at)}`}
              meta={<Badge>{codeWords(status)}</Badge>}
            />
          ))}
        </ListGroup>
      )}
    </Section>
  );
}
