/*
 * Joins one memory query to the list that shows it and the writes that change it. Each write has a
 * name, which comes back as running, and a test on the memory that tells whether the change has
 * arrived. The customer's data actions stand outside QueryState, so they remain usable when the
 * memory can't be read.
 */
import { AnswerAlert, QueryState, Section } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { removeInferred, setPersonalization } from '../../api/calls/memory';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { MEMORY_COPY } from '../../texts/assistantTexts';
import { CustomerData } from './CustomerData';
import { MemoryList, PERSONALIZATION } from './MemoryList';
import { memoryQuery } from './memoryQuery';
import { useNewItems } from './useNewItems';

/** What the assistant remembers about the customer, and what they can do about it and about all their data. */
export function WhatIKnow() {
  const query = useQuery(memoryQuery);
  const { running, failureOf, write } = useCustomerWrites({ record: 'memory', query });
  const problem = failureOf();
  // Gets refetch so that the memory is read again after the server was told that the new habits
  // were seen.
  const newItems = useNewItems(query.data, query.refetch);
  return (
    <Section title={MEMORY_COPY.title}>
      <QueryState query={query} compact>
        {(memory) => (
          <MemoryList
            memory={memory}
            newItems={newItems}
            running={running}
            onPersonalize={(enabled) =>
              void write({
                name: PERSONALIZATION,
                sends: enabled,
                send: () => setPersonalization(enabled),
                // Compares with the state asked for, so after a lost answer a memory that already
                // has it counts as done.
                isDone: (now) => now.personalization_enabled === enabled,
              })
            }
            onRemove={({ id }) =>
              void write({
                name: id,
                sends: 'DELETE',
                send: () => removeInferred(id),
                // Met once no item has this id, whichever try removed it.
                isDone: ({ items }) => !items.some((item) => item.id === id),
              })
            }
          />
        )}
      </QueryState>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <CustomerData />
    </Section>
  );
}
