/*
 * Shows a confirmation dialog in several configurations, and a button that brings its own
 * confirmation. A row of buttons stores the name of a configuration in state; that name looks up
 * the props to spread, and clearing it unmounts the dialog. The second sample is independent of
 * this: it counts how often the button's press handler has run.
 */
import { Button, ConfirmButton, ConfirmDialog, InlineAlert, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const LONG = 'The customer gets a message. '.repeat(40);

/**
 * Each key is a button caption and also a value the open state may hold, so a new entry gets its
 * button and its type without further changes.
 */
const DIALOGS = {
  'Plain question': { title: 'Send the order?', body: 'Nakato pays UGX 84,500 on delivery.' },
  Busy: { title: 'Send the order?', body: 'Nakato pays UGX 84,500 on delivery.', busy: true },
  'Not ready to confirm': { title: 'Send the order?', confirmDisabled: true },
  'Own content': {
    title: 'Close the account of Nakato Wholesale Traders Limited?',
    body: <InlineAlert tone="warning">Two orders are still open.</InlineAlert>,
    confirmLabel: 'Close the account for good',
    confirmVariant: 'danger',
  },
  'Long text': { title: 'Tell everybody?', body: LONG },
} as const;

export function Page() {
  const [open, setOpen] = useState<keyof typeof DIALOGS>();
  const [runs, setRuns] = useState(0);
  // Confirm and cancel both end here. Going back to undefined removes the dialog, because every
  // key of DIALOGS is a non-empty string and would keep it on screen.
  const close = () => setOpen(undefined);
  return (
    <>
      <Sample name="ConfirmDialog" row>
        {(Object.keys(DIALOGS) as (keyof typeof DIALOGS)[]).map((name) => (
          <Button key={name} variant="secondary" onPress={() => setOpen(name)}>
            {name}
          </Button>
        ))}
        {open && <ConfirmDialog open {...DIALOGS[open]} onConfirm={close} onCancel={close} />}
      </Sample>
      <Sample name="ConfirmButton asks before it acts" row>
        <ConfirmButton
          variant="secondary"
          icon="sign-out"
          confirm={{ title: 'Sign out this phone?', body: 'It needs a new code to sign in.', confirmLabel: 'Sign out' }}
          onPress={() => setRuns((count) => count + 1)}
        >
          Sign out
        </ConfirmButton>
        <ThemedText>Signed out {runs} times</ThemedText>
      </Sample>
    </>
  );
}
