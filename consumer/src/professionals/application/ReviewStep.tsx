/*
 * The last step: shows how complete each profile is, takes the user's acceptance of the terms and
 * sends the application. Sending needs the acceptance, ready checklists and no other work in
 * progress. After a successful submit the user is taken to the workspace, unless they have already
 * gone elsewhere.
 */
import { Button, Card, codeWords, InlineAlert, Section, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { FIELD_NAME } from './StartApplication';
import type { StepProps } from './StepParts';

/**
 * The button shows this text in full, so users read what they accept at the place where they
 * accept it.
 */
const TERMS =
  'I accept the Marevo professional terms: my information is true, I hold the qualifications I list, I will not ask customers to pay deposits to unverified accounts, and my advice and work are my own responsibility.';

/**
 * Both the checklist and its items can be missing, so each has to be made non-null before the type
 * of one item can be taken.
 */
type ChecklistItem = NonNullable<NonNullable<ProfessionalApplication['checklist']>['items']>[number];

/** The terms may still be open: the user accepts them in this step. */
const isReady = ({ key, done, required }: ChecklistItem) => done || !required || key === 'terms';

export function ReviewStep({ application: { profiles, work, submit } }: StepProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  // Held only while this step is on the screen. Going back and returning means accepting the terms
  // again.
  const [isAccepted, setAccepted] = useState(false);
  // A profile without a checklist counts as not ready, because the optional chain ends in
  // `undefined`. An empty list of items counts as ready. One profile that isn't ready blocks
  // sending for all of them.
  const isComplete = profiles.every(({ checklist }) => checklist?.items?.every(isReady));
  // The position is checked after the wait, not before it: the user may have left during the
  // submit, and `popTo` would then pull them away from where they are.
  const send = async () => {
    if ((await submit()) && isInFront()) navigation.popTo('ProfessionalWorkspace');
  };
  return (
    <Section title="Review and send">
      {profiles.every(({ state }) => state === 'APPROVED') && (
        <InlineAlert tone="warning">
          Your changes are saved. Send the application again only if Marevo asks for it: customers may not find you
          until it is approved again.
        </InlineAlert>
      )}
      {profiles.map((profile) => (
        <Checklist key={profile.partner_id} profile={profile} />
      ))}
      <Button
        block
        variant={isAccepted ? 'primary' : 'secondary'}
        selected={isAccepted}
        onPress={() => setAccepted(!isAccepted)}
      >
        {isAccepted ? `✓ ${TERMS}` : TERMS}
      </Button>
      <Button
        block
        disabled={!isAccepted || !isComplete || work.busy}
        loading={work.running === 'submit'}
        onPress={() => void send()}
      >
        Send application
      </Button>
    </Section>
  );
}

/**
 * A done item gets ✓, an open required one ✗ and an open optional one ○. The terms can show ✗ here
 * while sending is possible, since `isReady` lets them pass. A missing percentage is shown as 0.
 */
const Checklist = ({ profile: { vertical, kind, checklist } }: { profile: ProfessionalApplication }) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="subheading">
        {`Marevo ${FIELD_NAME[vertical]} · ${codeWords(kind)} · ${checklist?.completionPercent ?? 0}% complete`}
      </ThemedText>
      {checklist?.items?.map(({ key, label, done, required }) => (
        <ThemedText key={key}>
          {`${done ? '✓' : required ? '✗' : '○'} ${label}${required ? '' : ' (optional)'}`}
        </ThemedText>
      ))}
    </Stack>
  </Card>
);
