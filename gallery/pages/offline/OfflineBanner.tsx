/*
 * Runs the offline queue and the network monitor against a server that the page can take away. A
 * press queues a chat message, the registered handler posts it to `server`, and two hooks report
 * the connection and the queue. `startHost` runs after the first render and sets up storage,
 * session and handler before it starts the queue.
 */
import { keyValueStore, settings } from '@marevo/device';
import {
  Button,
  CLIENT_OPERATION_HEADER,
  configureOfflineStorage,
  enqueueOfflineAction,
  errorMessage,
  markServedFromCache,
  OfflineBanner,
  registerOfflineReplayHandler,
  setOfflineQueueSession,
  startNetworkMonitor,
  startOfflineQueue,
  TextInput,
  ThemedText,
  trackedFetch,
  useNetworkStatus,
  useOfflineQueue,
} from '@marevo/ui';
import { useEffect, useState } from 'react';
import { Sample } from '../../frame/Sample';

const NOBODY_THERE = 'http://127.0.0.1:9';

// A browser test names a world of its own in the address of the page.
const world = new URLSearchParams(window.location.search).get('world') ?? settings.apiAddress;
/**
 * A module variable and not state: the handler and the health check are registered once and read
 * it at each call, so both follow a change.
 */
let server = world;

/** Does what an app does at its start and after the sign-in. */
function startHost(): void {
  configureOfflineStorage({ storage: keyValueStore, app: 'gallery', scope: () => 'grace' });
  setOfflineQueueSession('grace');
  registerOfflineReplayHandler('SEND_CHAT_DRAFT', async ({ text, conversationId }, { operationId }) => {
    const response = await trackedFetch(`${server}/gallery/chats/${conversationId}/messages`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', [CLIENT_OPERATION_HEADER]: operationId },
      body: JSON.stringify({ text }),
    });
    // `fetch` also resolves for a refusal such as 409. Without this throw the handler would end as
    // if the message had been delivered.
    if (!response.ok) throw new Error(errorMessage(await response.json()));
  });
  startNetworkMonitor(() => fetch(`${server}/health`), 1000);
  void startOfflineQueue();
}

export function Page() {
  const [text, setText] = useState('Is the rice still there?');
  const [reachable, setReachable] = useState(true);
  const { online } = useNetworkStatus();
  const waiting = useOfflineQueue();
  useEffect(startHost, []);

  // Returns a press handler for the given chat. The text doubles as the draft id, so queueing the
  // same text again repeats the id.
  const queue = (conversationId: string) => () =>
    void enqueueOfflineAction({ kind: 'SEND_CHAT_DRAFT', draftId: text, text, context: null, conversationId });
  const plug = (next: boolean) => {
    // Only the address changes; `online` follows once the monitor notices, so it can lag behind
    // the button.
    server = next ? world : NOBODY_THERE;
    setReachable(next);
  };
  return (
    <>
      <Sample name="The banner; nothing while all is well">
        <OfflineBanner />
      </Sample>
      <Sample name="A queue">
        <TextInput label="Message" value={text} onChangeText={setText} />
        <Button onPress={queue('open')}>Queue the message</Button>
        <Button variant="secondary" onPress={queue('closed')}>
          Queue it for a closed chat
        </Button>
        <Button variant="secondary" onPress={() => plug(!reachable)}>
          {reachable ? 'Take the server away' : 'Bring the server back'}
        </Button>
        <Button variant="secondary" disabled={online} onPress={() => markServedFromCache(Date.now())}>
          Show saved data
        </Button>
        <ThemedText tone="muted">{`${online ? 'Online' : 'Offline'}, ${waiting.length} in the queue`}</ThemedText>
      </Sample>
    </>
  );
}
