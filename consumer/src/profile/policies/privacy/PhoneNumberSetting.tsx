/*
 * Shows whether the delivery partner's phone number is visible, with one button that flips the
 * setting. Reading and saving are left to usePhoneNumberSetting; the button asks it for the
 * opposite of the value now shown. Data is tested before the error, so a setting that was read
 * once stays on screen if a later read fails.
 */
import {
  AnswerAlert,
  Button,
  Card,
  failureOf,
  LoadError,
  LoadingSkeleton,
  Section,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { usePhoneNumberSetting } from './usePhoneNumberSetting';

/** Whether the customer sees the phone number of who delivers. */
export function PhoneNumberSetting() {
  const { read, busy, problem, change } = usePhoneNumberSetting();
  const { data } = read;
  // Undefined until the settings are there. The button is drawn just with data at hand, so its
  // negation works on a value that was read.
  const isShown = data?.show_delivery_partner_phone;
  return (
    <Section title="Privacy settings" description="Choose what you see on your deliveries.">
      <Card>
        {data ? (
          <Stack gap={3}>
            <ThemedText>
              {isShown
                ? "Your Delivery Partner's phone number is shown on your active deliveries."
                : "Your Delivery Partner's phone number is hidden."}
            </ThemedText>
            <Button variant="secondary" loading={busy} onPress={() => change(!isShown)}>
              {isShown ? 'Hide the phone number' : 'Show the phone number'}
            </Button>
            {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
            {data.note ? (
              <ThemedText variant="bodySmall" tone="muted">
                {data.note}
              </ThemedText>
            ) : null}
          </Stack>
        ) : read.isError ? (
          <LoadError compact {...failureOf(read)} title="Settings could not load" />
        ) : (
          <LoadingSkeleton rows={1} />
        )}
      </Card>
    </Section>
  );
}
