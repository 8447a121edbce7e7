/*
 * Offers export, deletion of data and deletion of the account, with one outcome line for all
 * three. Each goes through act, which runs the work under a name, turns a failure into text and
 * closes the open dialog. The names feed the loading state of the matching button or dialog, and
 * busy blocks the three buttons while one action runs. Export starts at once; the two deletions
 * start only from their confirm dialogs.
 */
import { AnswerAlert, Button, ConfirmDialog, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { exportMyData } from '../../api/calls/memory';
import { failureText } from '../../api/serverMessage';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { downloadJson } from '../../shared/downloadJson';
import { deleteAccount } from './deleteAccount';
import { deleteData } from './deleteData';

/** The customer's ways to take their data along, or to have it deleted. */
export function CustomerData() {
  const queries = useQueryClient();
  const auth = useOptionalAuth();
  const { running, busy, run } = useOneAction();
  // One value for both dialogs, so they can't be open together.
  const [asking, setAsking] = useState<'data' | 'account'>();
  const [outcome, setOutcome] = useState<{ tone: 'success' | 'alert'; text: string }>();

  // Returns a press handler and doesn't start the work itself. Without a done text, a success
  // shows no message.
  const act = (name: string, work: () => Promise<void>, done?: string) => () =>
    void run(name, async () => {
      // Clears the last result first, so an old success can't stand beside an action that is still
      // running.
      setOutcome(undefined);
      try {
        await work();
        if (done) setOutcome({ tone: 'success', text: done });
      } catch (error) {
        // The error ends here, so the step after the try runs after a failure too.
        setOutcome({ tone: 'alert', text: failureText(error) });
      }
      // Closes the dialog after success and failure alike; the outcome is shown in the section
      // behind it. Pressing export passes through here as well, where it changes nothing.
      setAsking(undefined);
    });

  const exportData = act(
    'export',
    async () => downloadJson('my-marevo-data.json', await exportMyData()),
    'Your data was exported.',
  );
  const removeData = act('data', () => deleteData(queries), 'Your saved preferences, missions and notes were deleted.');
  // No done text, because a success ends in signing out. The sign-out is handed over as a
  // function, since deleteAccount must clear the phone before it calls it.
  const removeAccount = act('account', () => deleteAccount(() => auth?.logout()));

  return (
    <Stack gap={3} evenButtons>
      <ThemedText variant="subheading" accessibilityRole="header">
        Your data
      </ThemedText>
      <Button variant="secondary" loading={running === 'export'} disabled={busy} onPress={exportData}>
        Export my data
      </Button>
      <Button variant="secondary" disabled={busy} onPress={() => setAsking('data')}>
        Delete my data
      </Button>
      <Button variant="secondary" disabled={busy} onPress={() => setAsking('account')}>
        Delete my account
      </Button>
      {outcome && <AnswerAlert tone={outcome.tone}>{outcome.text}</AnswerAlert>}
      <ConfirmDialog
        open={asking === 'data'}
        title="Delete my data?"
        body="This deletes your preferences, missions, saved items and what I noticed about you, and clears your Marevo AI chat history. Orders and payment records are kept. This cannot be undone."
        confirmLabel="Delete my data"
        confirmVariant="danger"
        busy={running === 'data'}
        onConfirm={removeData}
        onCancel={() => setAsking(undefined)}
      />
      <ConfirmDialog
        open={asking === 'account'}
        title="Delete my account?"
        body="Withdraw your money, use your points and receive your orders first: afterwards you can't. Your phone number and name are removed and you are signed out. Orders and payment records are kept without your name, as the law requires. This cannot be undone."
        confirmLabel="Delete my account"
        confirmVariant="danger"
        busy={running === 'account'}
        onConfirm={removeAccount}
        onCancel={() => setAsking(undefined)}
      />
    </Stack>
  );
}
