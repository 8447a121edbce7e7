/*
 * Lets a member pick a help topic, asks the server about it and shows the answer below the
 * buttons. Each check remembers its topic, clears the old answer and stores the new one only after
 * it has passed the checks on business and topic. The remembered topic then serves the retry, the
 * repeat and the sorting by AI. The topic buttons are off while a check is busy.
 */
import { AnswerAlert, Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { readBusinessHelp } from '../../api/calls/businesses';
import type { BusinessHelpAnswer, BusinessHelpTopic } from '../../records/business/help';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness } from '../page/useBusinessQuery';
import type { BusinessPageProps } from '../workspace/BusinessPageProps';
import { HelpAnswer } from './HelpAnswer';
import { helpTopics } from './helpTopics';

/** Looks through the records that the member may see, and says what needs attention. */
export function BusinessAssistant({ onOpen }: BusinessPageProps) {
  const { businessId, permissions } = useOpenBusiness();
  // The message function takes no error, so its words are the same whatever went wrong.
  const { busy, problem, run } = useOneAction(() => 'Could not check your business. Try again.');
  const [topic, setTopic] = useState<BusinessHelpTopic>();
  const [answer, setAnswer] = useState<BusinessHelpAnswer>();

  // Sorting by AI happens only when prioritize is passed as true; the topic buttons, the retry and
  // the repeat all ask for a plain check.
  const check = (asked: BusinessHelpTopic, prioritize = false) =>
    void run(asked, async () => {
      // Set before the request is sent, because the retry button needs the topic when no answer
      // arrives.
      setTopic(asked);
      // Clearing first keeps the old answer from standing under the newly chosen topic while the
      // check runs or after it fails.
      setAnswer(undefined);
      const help = ofThisBusiness(businessId, await readBusinessHelp(businessId, { topic: asked, prioritize }));
      // Throwing here leaves the answer empty, so a reply on finance is not shown when buying was
      // asked for.
      if (help.topic !== asked) throw new Error('This answers another question.');
      setAnswer(help);
    });

  return (
    <Stack gap={4}>
      <Stack gap={1}>
        <ThemedText variant="heading" accessibilityRole="header">
          What do you need help with?
        </ThemedText>
        <ThemedText>
          Choose one. Marevo checks the records you are allowed to see. Nothing is bought, paid for or changed.
        </ThemedText>
      </Stack>
      <Stack gap={2}>
        {helpTopics(permissions).map(({ key, label }) => {
          // Without an answer no button is marked, not even the one whose check is running or has
          // failed.
          const isShown = answer !== undefined && key === topic;
          return (
            <Button
              key={key}
              variant={isShown ? 'primary' : 'secondary'}
              selected={isShown}
              disabled={busy}
              onPress={() => check(key)}
            >
              {label}
            </Button>
          );
        })}
      </Stack>
      {busy && <ThemedText accessibilityLiveRegion="polite">Checking your business…</ThemedText>}
      {problem && topic && (
        <AnswerAlert tone="alert" action={{ label: 'Try again', onPress: () => check(topic) }}>
          {problem}
        </AnswerAlert>
      )}
      {answer && topic && (
        <IntoView>
          <HelpAnswer
            answer={answer}
            permissions={permissions}
            onOpen={onOpen}
            onCheckAgain={() => check(topic)}
            onPrioritize={() => check(topic, true)}
          />
        </IntoView>
      )}
    </Stack>
  );
}
