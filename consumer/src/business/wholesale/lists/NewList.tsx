import { AnswerAlert, Button, Card, Stack, TextInput } from '@marevo/ui';
import { newWholesaleList } from '../../../api/calls/businessWholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessForm } from '../../page/useBusinessForm';
import { useBusinessWrites } from '../../page/useBusinessWrites';
import { isListName } from './isListName';
import type { WholesaleListsQuery } from './useWholesaleLists';

/** Begins a list. */
export function NewList({ query }: { query: WholesaleListsQuery }) {
  const { businessId } = useOpenBusiness();
  const { values, change, clearSent } = useBusinessForm('wholesale list', { typed: '' });
  const { typed } = values;
  const { write, busy, failureOf, isDone } = useBusinessWrites({ record: 'new wholesale list', query });
  const create = () => {
    const name = typed.trim();
    const known = query.data?.lists.map(({ list_id }) => list_id) ?? [];
    return write({
      name: 'create',
      sends: name,
      send: () => newWholesaleList(businessId, name),
      // The request carries no key: after a lost answer, the lists tell.
      isDone: ({ lists }) => lists.some((list) => list.name === name && !known.includes(list.list_id)),
      isFinal: true,
      onDone: () => clearSent(values),
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <TextInput
          label="New list name"
          maxLength={60}
          editable={!busy}
          value={typed}
          onChangeText={(text) => change({ typed: text })}
        />
        {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
        {isDone() && !typed && <AnswerAlert tone="success">Saved.</AnswerAlert>}
        <Button block loading={busy} disabled={!isListName(typed)} onPress={() => void create()}>
          Create list
        </Button>
      </Stack>
    </Card>
  );
}
