import { AnswerAlert, Button, Card, Stack, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { createStockList } from '../../api/calls/stockLists';
import type { StockList } from '../../records/StockList';
import type { ListWork } from '../useListWork';

interface NewListProps {
  /** Those that there are. */
  lists: readonly StockList[];
  work: ListWork;
}

export function NewList({ lists, work }: NewListProps) {
  const [typed, setTyped] = useState('');
  const name = typed.trim();
  const failure = work.failureAt('new list');
  const create = () => {
    const known = new Set(lists.map(({ list_id }) => list_id));
    work.write({
      place: 'new list',
      call: () => createStockList({ name }),
      isDone: (now) => now.some((list) => !known.has(list.list_id) && list.name === name),
      onDone: () => setTyped(''),
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <TextInput label="New list name" maxLength={60} value={typed} onChangeText={setTyped} />
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        <Button
          block
          variant="secondary"
          disabled={!work.canChange || name.length < 2}
          loading={work.running === 'new list'}
          onPress={create}
        >
          Create saved list
        </Button>
      </Stack>
    </Card>
  );
}
