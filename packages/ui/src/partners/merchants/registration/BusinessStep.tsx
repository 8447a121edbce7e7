import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { FormText } from '../../fields/FormText';
import { string } from '../draftReaders';
import { HEALTH_REGISTRATION_ROOT } from '../healthBusinessTypes';
import { ActivityChoice } from './ActivityChoice';
import { chosenFor } from './draftEdits';
import { HealthBusinessCard } from './HealthBusinessCard';
import { OwnerFields } from './OwnerFields';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

/** What the business does, and who owns it. */
export function BusinessStep(props: StepProps) {
  const { registration } = props;
  const { application, draft, set, problem, isInvitationOpen, openInvitation } = registration;
  return (
    <>
      <ThemedText variant="subheading">What does your business do?</ThemedText>
      <ThemedText tone="muted">Choose one or more.</ThemedText>
      <ActivityChoice {...props} />
      <StepProblemAlert problem={problem} isHere={(text) => text === 'Select at least one business activity.'} />
      <OwnerFields {...props} />
      {isInvitationOpen && (
        <FormText
          values={draft}
          set={set}
          name="referralCode"
          label="Partner invitation code (optional)"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={32}
          testID="co-referral"
        />
      )}
      {!isInvitationOpen && !string(application.data.referralCode) && (
        <Button block size="sm" variant="secondary" onPress={openInvitation} testID="merchant-invitation-expand">
          Have a partner invitation code?
        </Button>
      )}
      {chosenFor(draft, 'WHOLESALE').roots.includes(HEALTH_REGISTRATION_ROOT) && (
        <HealthBusinessCard registration={registration} />
      )}
    </>
  );
}
