import { Button, ChoiceCard, InlineAlert, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import { ORDER_HELP_REASONS } from '../orderHelpReasons';
import type { SupportContactState } from './useSupportContact';

const OTHER = 'Other problem';

const NOT_CONFIRMED = 'Could not confirm that your message was sent. Check My support cases before trying again.';

/** Opens a support case about an order with two taps: one of the usual reasons, and "Send". */
export function QuickOrderHelp({ contact }: { contact: SupportContactState }) {
  const [reason, setReason] = useState<string>();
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
      <TextInput
        label={reason === OTHER ? 'What happened?' : 'More details (optional)'}
        placeholder="Describe what happened"
        multiline
        value={contact.text}
        onChangeText={contact.setText}
      />
      {contact.problem && <InlineAlert tone="alert">{contact.problem}</InlineAlert>}
      <Button loading={contact.busy} disabled={!reason || !text} onPress={() => contact.openCase(text, NOT_CONFIRMED)}>
        {contact.busy ? 'Sending…' : 'Send to Marevo Support'}
      </Button>
    </>
  );
}
