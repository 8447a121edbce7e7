import { AnswerAlert, Button, ChoiceCard, IntoView, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { isAssistedCommerce } from '../../api/clientSession';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import type { SupportContactState } from './useSupportContact';

const BAD_GOODS = ['I received the wrong items', 'My items are damaged'] as const;

/** Quick reasons for asking for help with an order. The text itself is sent. */
const ORDER_HELP_REASONS = [
  'My items have not arrived',
  'Some items are missing',
  ...BAD_GOODS,
  'I need help with payment or refund',
  'I want to cancel before collection',
  'I need help with my PIN',
] as const;

const OTHER = 'Other problem';

const NOT_CONFIRMED = 'Could not confirm that your message was sent. Check My support cases before trying again.';

interface QuickOrderHelpProps {
  contact: SupportContactState;
  forBadGoods?: ReactNode;
}

/** Opens a support case about an order with two taps: one of the usual reasons, and "Send". */
export function QuickOrderHelp({ contact, forBadGoods }: QuickOrderHelpProps) {
  const { reason, setReason } = contact;
  const text = [reason === OTHER ? '' : reason, contact.text.trim()].filter(Boolean).join('. ');
  return (
    <>
      <ThemedText variant="subheading">{SUPPORT_COPY.prompt}</ThemedText>
      <Stack gap={2}>
        {[...ORDER_HELP_REASONS, OTHER].map((one) => (
          <ChoiceCard
            key={one}
            label={one}
            selected={one === reason}
            disabled={contact.busy}
            onPress={() => setReason(one)}
          />
        ))}
      </Stack>
      <IntoView on={reason}>
        <Stack gap={3}>
          {/* Customers also choose "Other problem" for goods that don't fit, or aren't as described. */}
          {[...BAD_GOODS, OTHER].some((one) => one === reason) && forBadGoods}
          <TextInput
            label={reason === OTHER ? 'What happened?' : 'More details (optional)'}
            placeholder="Describe what happened"
            multiline
            value={contact.text}
            onChangeText={contact.setText}
          />
          {contact.problem && <AnswerAlert tone="alert">{contact.problem}</AnswerAlert>}
          <Button
            loading={contact.busy}
            disabled={!reason || !text}
            onPress={() => contact.openCase(text, isAssistedCommerce() ? undefined : NOT_CONFIRMED)}
          >
            {contact.busy ? 'Sending…' : 'Send to Marevo Support'}
          </Button>
        </Stack>
      </IntoView>
    </>
  );
}
