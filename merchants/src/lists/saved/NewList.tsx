/*
 * Creates a saved list from a typed name. The name is held in a kept form, and the write goes
 * through `useCardWrites` instead of `work.write`, so its failure is told in this card. `work`
 * supplies the query of the lists and decides whether the button can be used.
 */
import { AnswerAlert, Button, Card, Stack, TextInput, ThemedText } from '@marevo/ui';
import { addedSince, useKeptForm } from '@marevo/ui/writes';
import { createStockList } from '../../api/calls/stockLists';
import { accountKey } from '../../api/clientSession';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';
import type { ListWork } from '../useListWork';

export function NewList({ work }: { work: ListWork }) {
  const { key } = useBuyer();
  const { assistedDiscovery } = useAuth();
  const form = useKeptForm([accountKey('new stock list'), key[0]], { name: '' });
  const { write, busy, failureOf } = useCardWrites({
    record: ['new stock list'],
    query: work.read,
    alsoChanges: ['wholesale-offer-lists'],
    sessionText: 'Your sign-in changed. Open the cart again.',
  });
  // The trimmed name is what is measured, sent and compared. A name of spaces alone has length 0
  // and keeps the button disabled, which needs at least 2.
  const name = form.values.name.trim();
  const failure = failureOf();
  const create = () => {
    // Made before the write, from the lists as they stand then, so that `isDone` can tell a new
    // list from an older one with the same name.
    const isAdded = addedSince(work.read.data?.lists, ({ list_id }) => list_id);
    void write({
      name: 'create',
      sends: name,
      form,
      send: () => createStockList({ name }),
      isDone: ({ lists }) => isAdded(lists, (list) => list.name === name),
      isFinal: true,
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <TextInput
          label="New list name"
          maxLength={60}
          value={form.values.name}
          onChangeText={(typed) => form.change({ name: typed })}
        />
        {assistedDiscovery && <ThemedText tone="muted">Only the business can put goods into a new list.</ThemedText>}
        <Button block variant="secondary" disabled={!work.canChange || name.length < 2} loading={busy} onPress={create}>
          Create saved list
        </Button>
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
