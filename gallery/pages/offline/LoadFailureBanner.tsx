/*
 * Shows the banner for failed reads beside a query that fails twice in every three tries. The
 * provider and `setLoadFailureClient` get the same client.
 */
import { LoadFailureBanner, setLoadFailureClient, ThemedText } from '@marevo/ui';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

let tries = 0;

/** Fails twice, so that "Try again" shows both endings. */
async function loadStock(): Promise<string> {
  await new Promise((resolve) => setTimeout(resolve, 700));
  tries += 1;
  // Tries 1 and 2 leave a remainder and throw; try 3 leaves 0 and returns.
  if (tries % 3) throw new TypeError('Network request failed');
  return 'Rice 5 kg, beans 2 kg';
}

export function Page() {
  const [client] = useState(() => {
    // By default the client retries by itself and would hide both failures.
    const created = new QueryClient({ defaultOptions: { queries: { retry: false } } });
    setLoadFailureClient(created);
    return created;
  });
  return (
    <QueryClientProvider client={client}>
      <Sample name="The banner, once a read has failed">
        <LoadFailureBanner />
      </Sample>
      <Sample name="A screen">
        <Stock />
      </Sample>
    </QueryClientProvider>
  );
}

function Stock() {
  const { data, isFetching } = useQuery({ queryKey: ['stock'], queryFn: loadStock });
  // `isFetching` is true for a repeated read too, so a new try shows the loading text again.
  return <ThemedText>{isFetching ? 'Loading…' : (data ?? 'Nothing to show')}</ThemedText>;
}
