/*
 * Renders each sample block of the assistant's answers under its type, with two switches for the
 * state that the blocks read. Whatever a block calls on its context ends up as text above the
 * blocks, and nothing else happens.
 */
import { BlockRenderer, NavigationContainer, type ShopAssistantBlockContext } from '@marevo/consumer/parts';
import { Switch, ThemedText } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';
import { assistantBlocks } from '../../frame/assistantBlocks';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * The block type serves as React key and sample name, so each type should occur once.
 */
const BLOCKS = assistantBlocks(drawnPicture({ width: 400, height: 300, color: '#00a896' }));

/** What the proposed cancellation takes out of its order. */
const queries = new QueryClient();
// Both items belong to the same order line; the index gives them quantities 1 and 2.
queries.setQueryData(['orders', 'with-line', 'l1'], {
  lines: [],
  purchased_items: ['Sugar 1 kg', 'Super Rice 5 kg'].map((product_name, index) => ({
    order_line_id: 'l1',
    product_name,
    quantity: index + 1,
  })),
});

/** All parts of the shopping assistant's answers, and one from a newer server. */
export function Page() {
  const [isLive, setLive] = useState(true);
  const [busy, setBusy] = useState(false);
  const [last, setLast] = useState('Nothing yet');
  // Any name but the two below yields a function, so a new act needs no entry here. Calling `add`
  // with 'x' and 2 would show: add ["x",2].
  const acts = new Proxy({} as ShopAssistantBlockContext, {
    get: (_, name) => {
      if (name === 'isLive') return isLive;
      if (name === 'busy') return busy;
      return (...values: unknown[]) => setLast(`${String(name)} ${JSON.stringify(values)}`);
    },
  });
  return (
    <QueryClientProvider client={queries}>
      <Sample name="The newest of their kind">
        <Switch label="The newest of their kind" on={isLive} onChange={setLive} />
      </Sample>
      <Sample name="A turn is on its way">
        <Switch label="A turn is on its way" on={busy} onChange={setBusy} />
      </Sample>
      <ThemedText variant="caption" testID="last-act">
        {last}
      </ThemedText>
      <NavigationContainer documentTitle={{ enabled: false }}>
        {BLOCKS.map((block) => (
          <Sample key={block.type} name={block.type}>
            <BlockRenderer block={block} ctx={acts} />
          </Sample>
        ))}
      </NavigationContainer>
    </QueryClientProvider>
  );
}
