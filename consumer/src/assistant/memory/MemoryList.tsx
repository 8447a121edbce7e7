/*
 * Splits the memory into what the customer stated and what was noticed, and passes presses up to
 * its owner without writing anything itself. The name in running ties a write to its control:
 * PERSONALIZATION to the switch, an item's id to that item's row. While any write runs, all these
 * buttons are disabled. The noticed habits are left out entirely while personalization is off, and
 * the TapShield mounts anew whenever their number changes.
 */
import { Button, Card, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { AssistantMemory, MemoryItem } from '../../records/assistant/memory';
import { MEMORY_COPY } from '../../texts/assistantTexts';
import { InferredRow } from './InferredRow';

/** The name of the write that turns personalisation on or off. The write of an item has the item's id. */
export const PERSONALIZATION = 'personalization';

interface MemoryListProps {
  memory: AssistantMemory;
  /**
   * The ids of the habits to mark as new, held apart from the items because a later read may no
   * longer flag them.
   */
  newItems: ReadonlySet<string>;
  /** The name of the write that is running. */
  running?: string;
  /**
   * Gets the wanted state, not the present one: a press while it is on passes false.
   */
  onPersonalize: (enabled: boolean) => void;
  onRemove: (item: MemoryItem) => void;
}

/** What the customer said and what the assistant noticed, with the ways to change it. */
export function MemoryList({ memory, newItems, running, onPersonalize, onRemove }: MemoryListProps) {
  const { items, personalization_enabled: isOn } = memory;
  // An item of any other type appears in neither list.
  const stated = items.filter(({ type }) => type === 'preference');
  const inferred = items.filter(({ type }) => type === 'inferred');
  // Tests for undefined and not for a certain name, so a removal also blocks the switch.
  const busy = running !== undefined;
  return (
    <>
      <Card>
        <Stack gap={3}>
          <ThemedText>{isOn ? MEMORY_COPY.personalizationOn : MEMORY_COPY.personalizationOff}</ThemedText>
          <Button
            variant="secondary"
            loading={running === PERSONALIZATION}
            disabled={busy}
            onPress={() => onPersonalize(!isOn)}
          >
            {isOn ? 'Turn personalization off' : 'Turn personalization on'}
          </Button>
        </Stack>
      </Card>
      <Stack gap={1}>
        <Subheading>{MEMORY_COPY.stated}</Subheading>
        {stated.length === 0 && <ThemedText tone="muted">Nothing yet.</ThemedText>}
        {stated.map(({ id, label, value }) => (
          <ThemedText
            key={id}
          >{`${label}: ${Array.isArray(value) ? value.join(', ') : String(value ?? '')}`}</ThemedText>
        ))}
      </Stack>
      {isOn && (
        <Stack gap={2}>
          <Subheading>{MEMORY_COPY.inferred}</Subheading>
          {inferred.length === 0 && <ThemedText tone="muted">Nothing yet. This fills in as you order.</ThemedText>}
          {inferred.map((item) => (
            <InferredRow
              key={item.id}
              item={item}
              isNew={newItems.has(item.id)}
              busy={busy}
              isRemoving={running === item.id}
              onRemove={() => onRemove(item)}
            />
          ))}
        </Stack>
      )}
      <TapShield key={inferred.length} />
    </>
  );
}

const Subheading = ({ children }: { children: string }) => (
  <ThemedText variant="subheading" accessibilityRole="header">
    {children}
  </ThemedText>
);
