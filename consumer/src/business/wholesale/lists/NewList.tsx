/*
 * Lets a member name a new list and create it. The typed name lives in a business form, is trimmed
 * and sent, and the shared lists query then shows whether the list was added.
 */
import { AnswerAlert, Button, Card, Stack, TextInput } from '@marevo/ui';
import { addedSince } from '@marevo/ui/writes';
import { newWholesaleList } from '../../../api/calls/businessWholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessForm } from '../../page/useBusinessForm';
import { useBusinessWrites } from '../../page/useBusinessWrites';
import { isListName } from './isListName';
import type { WholesaleListsQuery } from './useWholesaleLists';

/** Begins a list. */
export function NewList({ query }: { query: WholesaleListsQuery }) {
  const { businessId } = useOpenBusiness();
  const form = useBusinessForm('wholesale list', { typed: '' });
  const { typed } = form.values;
  const { write, busy, failureOf, isDone } = useBusinessWrites({ record: 'new wholesale list', query });
  const create = () => {
    // The trimmed name is both sent and looked for afterwards, so spaces around it can't make the
    // new list seem absent.
    const name = typed.trim();
    // Takes note of the list ids before sending. An older list with the same name is thus not
    // mistaken for the one just created.
    const isAdded = addedSince(query.data?.lists, ({ list_id }) => list_id);
    return write({
      name: 'create',
      sends: name,
      form,
      send: () => newWholesaleList(businessId, name),
      // The request carries no key: after a lost answer, only the lists tell whether it arrived.
      isDone: ({ lists }) => isAdded(lists, (list) => list.name === name) === true,
      isFinal: true,
    });
  };
  // The success note needs an empty field, so it goes away as soon as the next name is typed.
  return (
    <Card>
      <Stack gap={3}>
        <TextInput
          label="New list name"
          maxLength={60}
          editable={!busy}
          value={typed}
          onChangeText={(text) => form.change({ typed: text })}
        />
        <Button block loading={busy} disabled={!isListName(typed)} onPress={() => void create()}>
          Create list
        </Button>
        {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
        {isDone() && !typed && <AnswerAlert tone="success">Saved.</AnswerAlert>}
      </Stack>
    </Card>
  );
}
