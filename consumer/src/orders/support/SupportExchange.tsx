import { AnswerAlert, Button, Row, TextInput, ThemedText } from '@marevo/ui';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import { SupportTurns } from './SupportTurns';
import type { SupportContactState } from './useSupportContact';

/** Questions to the support's assistant, with a way past it. */
export const SupportExchange = ({ contact }: { contact: SupportContactState }) => (
  <>
    <ThemedText variant="subheading">{SUPPORT_COPY.prompt}</ThemedText>
    <SupportTurns turns={contact.turns} />
    <TextInput
      accessibilityLabel={SUPPORT_COPY.prompt}
      placeholder="Describe what happened"
      multiline
      value={contact.text}
      onChangeText={contact.setText}
    />
    {contact.problem && <AnswerAlert tone="alert">{contact.problem}</AnswerAlert>}
    <Row gap={2} evenButtons>
      <Button variant="secondary" loading={contact.busy} disabled={!contact.text.trim()} onPress={contact.send}>
        {contact.busy ? 'Sending…' : SUPPORT_COPY.send}
      </Button>
      <Button variant="secondary" disabled={contact.busy} onPress={() => contact.openCase()}>
        {SUPPORT_COPY.person}
      </Button>
    </Row>
  </>
);
