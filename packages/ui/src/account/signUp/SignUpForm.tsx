/*
 * Lays out the whole sign-up form around a single hook, which owns the state, the location lists
 * and the sending. Edits from the sections go into that hook as changes, and its state comes back
 * as values, field errors and at most one general problem. The strict flag only changes the look
 * here: headings, icons, helper texts and the card for the Google account. The button at the end
 * either submits or, when a problem asks for recovery, leads through Google again.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Icon } from '../../controls/icons/Icon';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { AuthHeading } from '../authScreen/AuthHeading';
import { LegalLine } from '../authScreen/LegalLine';
import type { SignupGrant } from '../googleSignInOutcome';
import { LocationFields } from './LocationFields';
import { PersonFields } from './PersonFields';
import { isLocked } from './signUpState';
import { useSignUp } from './useSignUp';

/**
 * Needs a grant, so the screen mounts it only when the route has one.
 */
export function SignUpForm({ google }: { google: SignupGrant }) {
  const { strict, restored, form, change, locations, reloadLocations, submit, passGoogleAgain } = useSignUp(google);
  // Field errors and a problem are shown separately. A refused field fills errors and leaves the
  // submit button in place. A problem with recovery, such as status 410 in an agent's app, swaps
  // that button for the Google one, so the same request can't simply be sent again while its
  // outcome is open.
  const { fields, errors, problem, sending } = form;
  // Worked out once and spread into both sections, so that their inputs and the invitation code
  // lock and unlock together.
  const section = { form, change, strict, locked: isLocked(form) };
  return (
    <>
      <AuthHeading
        title="Create your account"
        subtitle={strict ? 'Tell us about yourself. Fill in your details below.' : undefined}
      />
      {strict ? <GoogleCard email={google.email} /> : <GoogleLine email={google.email} />}
      {restored && (
        <InlineAlert tone="success" testID="registration-restored">
          Your details are still here. Check them and create your account.
        </InlineAlert>
      )}
      {strict && (
        <ThemedText variant="heading" testID="registration-personal-heading">
          About you
        </ThemedText>
      )}
      <PersonFields {...section} />
      {strict && (
        <Stack gap={1}>
          <ThemedText variant="heading" testID="registration-location-heading">
            Where you live
          </ThemedText>
          <ThemedText tone="muted">Choose where you live.</ThemedText>
        </Stack>
      )}
      <LocationFields {...section} locations={locations} onReload={reloadLocations} />
      <TextInput
        label="Invitation code (optional)"
        icon={strict ? 'gift' : undefined}
        helperText={strict ? 'Leave empty if you do not have a code.' : undefined}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={64}
        editable={!section.locked}
        value={fields.invitationCode}
        onChangeText={(text) => change({ type: 'typed', field: 'invitationCode', text })}
        error={errors.invitationCode}
        testID="registration-invitation-code"
      />
      <LegalLine />
      {Object.keys(errors).length > 0 && (
        <AnswerAlert tone="alert" testID="registration-error-summary">
          Check the highlighted fields above.
        </AnswerAlert>
      )}
      {problem && (
        <AnswerAlert
          tone="alert"
          action={problem.otherAccount ? { label: 'Continue with Google', onPress: passGoogleAgain } : undefined}
        >
          {problem.text}
        </AnswerAlert>
      )}
      {problem?.recovery ? (
        <IntoView>
          <Button size="lg" block onPress={passGoogleAgain} testID="registration-recover-google">
            Continue with Google
          </Button>
        </IntoView>
      ) : (
        <Button size="lg" block loading={sending} onPress={() => void submit()} testID="registration-submit">
          Create account
        </Button>
      )}
    </>
  );
}

/**
 * Shares the testID of the email text with GoogleLine, so a test finds the address on either form.
 */
function GoogleCard({ email }: { email: string }) {
  const { textMuted } = useTheme();
  return (
    <Card elevation="flat" testID="registration-google-card">
      <Row>
        <Icon name="mail" color={textMuted} />
        <Stack gap={1} style={styles.shrink}>
          <ThemedText variant="label">Your Google account</ThemedText>
          <ThemedText testID="complete-registration-google">{email}</ThemedText>
        </Stack>
      </Row>
    </Card>
  );
}

function GoogleLine({ email }: { email: string }) {
  return (
    <ThemedText variant="bodySmall" tone="muted" testID="complete-registration-google" style={styles.centred}>
      {email}
    </ThemedText>
  );
}

/**
 * React Native doesn't shrink flex items by default; without shrink a long email would run past
 * the edge of the card instead of wrapping beside the icon.
 */
const styles = StyleSheet.create({ shrink: { flexShrink: 1 }, centred: { textAlign: 'center' } });
