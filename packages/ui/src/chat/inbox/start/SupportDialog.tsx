import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { TextInput } from '../../../controls/inputs/TextInput';
import { useReplacing } from '../../../controls/inputs/useReplacing';
import { ThemedText } from '../../../controls/text/ThemedText';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { useIsCovered } from '../../../layout/Covered';
import { useNetworkStatus } from '../../../network/useNetworkStatus';
import { TOKENS } from '../../../theme/tokens';
import { ChatSupportDialog } from '../../ChatSupportDialog';
import type { SupportTopic } from '../chatInboxProps';
import type { ChatStart } from './useChatStart';

interface SupportDialogProps {
  start: ChatStart;
  topics?: readonly SupportTopic[];
  restaurant?: boolean;
}

/** Asks what the user needs help with, and starts the chat about it. */
export function SupportDialog({ start, topics, restaurant = false }: SupportDialogProps) {
  const { online } = useNetworkStatus();
  // Otherwise the dialog would stand above a conversation that has opened meanwhile.
  const isCovered = useIsCovered();
  const { request, running, asking, error } = start;
  const isSending = running === 'support';
  const mayHaveArrived = request.sent !== '' && !isSending;
  const startLabel = restaurant ? 'Talk to Marevo' : 'Start chat';
  // What the user types takes the place of a topic that they have tapped.
  const subject = useReplacing({
    value: request.subject,
    isStanding: topics?.some((topic) => subjectOf(topic) === request.subject) ?? false,
    onChangeText: request.setSubject,
  });
  return (
    <ChatSupportDialog
      open={asking && !isCovered}
      title={restaurant ? 'Talk to Marevo' : undefined}
      // The dialog shrinks at the first tap on its button: a quick second tap lands outside, and would close it.
      onClose={() => !isSending && start.ask(false)}
    >
      {topics && <Topics topics={topics} start={start} />}
      {!restaurant && !request.sent && (
        <TextInput
          label={topics ? 'Topic or other problem' : 'What is it about?'}
          maxLength={120}
          editable={!isSending}
          {...subject}
        />
      )}
      {restaurant && <ThemedText tone="muted">Choose a problem. You can explain it in the chat.</ThemedText>}
      {error && <AnswerAlert tone="alert">{error}</AnswerAlert>}
      {mayHaveArrived && <InlineAlert>Retry this same request to avoid creating a second case.</InlineAlert>}
      <View style={styles.buttons}>
        <Button variant="secondary" onPress={() => start.ask(false)}>
          Back
        </Button>
        <Button
          loading={isSending}
          disabled={!request.isComplete || !online}
          onPress={start.startSupport}
          style={styles.start}
        >
          {mayHaveArrived ? 'Retry chat' : startLabel}
        </Button>
      </View>
    </ChatSupportDialog>
  );
}

const subjectOf = ({ subject, label }: SupportTopic) => subject ?? label;

function Topics({ topics, start }: { topics: readonly SupportTopic[]; start: ChatStart }) {
  const { height } = useWindowDimensions();
  const { sent, subject, setSubject } = start.request;
  return (
    <>
      <ThemedText>What do you need help with?</ThemedText>
      {sent ? (
        <ThemedText variant="subheading">{topics.find((topic) => subjectOf(topic) === sent)?.label ?? sent}</ThemedText>
      ) : (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[styles.topics, { maxHeight: Math.min(240, Math.max(88, height * 0.3)) }]}
          contentContainerStyle={styles.choices}
        >
          {topics.map((topic) => (
            <Button
              key={topic.label}
              size="sm"
              icon={topic.icon}
              variant={subjectOf(topic) === subject ? 'primary' : 'secondary'}
              selected={subjectOf(topic) === subject}
              disabled={start.running !== undefined}
              onPress={() => setSubject(subjectOf(topic))}
            >
              {topic.label}
            </Button>
          ))}
        </ScrollView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  topics: { flexGrow: 0 },
  // Close enough for all topics of an agent to be in sight on a small phone.
  choices: { flexDirection: 'row', flexWrap: 'wrap', rowGap: TOKENS.space[1], columnGap: TOKENS.space[2] },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: TOKENS.space[2] },
  start: { flexShrink: 1 },
});
