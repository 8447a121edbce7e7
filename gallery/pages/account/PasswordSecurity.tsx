/*
 * Shows the password and security page against five kinds of answers, chosen with tabs. STATES
 * maps each tab label to a request function, and Host hands the chosen one to the account kit
 * before the page below it renders. Because that kit is shared by the whole app, just one state is
 * on screen at a time. A change of tab mounts a new Host, with a new query cache.
 */
import { AccountNavProvider, configureAccountKit, MarevoPasswordSecurity, Tabs } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';
import { openSandboxWorld } from '../../frame/openSandboxWorld';

type Request = Parameters<typeof configureAccountKit>[0]['request'];

const LONG = 'nakibuuka.margaret-josephine.tradingcompany@wholesale-market.example.co.ug';

/**
 * Answers every request with this one object, whatever was asked, so it has to hold the fields of
 * all the answers that the page reads.
 */
const longTexts = {
  signIn: { linked: true, destination: LONG },
  twoStep: { enabled: true, destination: LONG, availableChannels: ['EMAIL', 'SMS'] },
  sessions: [
    {
      id: '1',
      current: false,
      deviceLabel: 'Samsung Galaxy A05s of the shop in Nakasero Market',
      platform: 'Android 14',
    },
    { id: '2', current: true, deviceLabel: 'Marevo Agents', platform: 'android', app: 'MAREVO_AGENT' },
  ].map((session) => ({ ...session, lastActiveAt: '2026-01-02T08:00:00Z' })),
  contacts: { email: { destination: LONG, verified: true }, whatsapp: { destination: '+256701234567' } },
  extraContacts: [{ id: '1', channel: 'EMAIL', destination: LONG }],
};

/**
 * Holds the promise and not its result, so requests that start together while the sandbox is still
 * opening share one world. It lives outside the components and thus outlasts a change of tabs.
 */
let sandbox: Promise<Request> | undefined;
const askSandbox: Request = async (...call) => {
  sandbox ??= openSandboxWorld('agent with devices');
  return (await sandbox)(...call);
};

/**
 * The keys are at once the tab labels, the tab keys and the values of the state in Page. Renaming
 * the first one means changing the initial state there too.
 */
const STATES: Record<string, Request> = {
  'Local platform API': askSandbox,
  Loading: () => new Promise(() => undefined),
  Failed: async () => {
    throw new TypeError('Network request failed');
  },
  'Long texts': async () => longTexts,
  'Nothing there': async () => ({ signIn: {}, twoStep: {}, sessions: [], contacts: {} }),
};

export function Page() {
  const [state, setState] = useState('Local platform API');
  return (
    <>
      <Tabs
        tabs={Object.keys(STATES).map((label) => ({ key: label, label }))}
        active={state}
        onChange={setState}
        accessibilityLabel="State"
      />
      <Host key={state} request={STATES[state]} />
    </>
  );
}

/** Reads one state of the account; the account kit has room for one at a time. */
function Host({ request }: { request?: Request }) {
  // The initializer runs during the first render of Host, before its children render, so their
  // first request already goes to the new function. An effect would run too late for that. It runs
  // once per mount, which is why Page sets a key: without it, a new tab would keep the old request
  // and the cached answers.
  const [cache] = useState(() => {
    if (request)
      configureAccountKit({ app: 'MAREVO_AGENT', request, device: () => ({ label: 'Gallery', platform: 'web' }) });
    return new QueryClient();
  });
  const nothing = () => undefined;
  return (
    <QueryClientProvider client={cache}>
      <AccountNavProvider value={{ nav: { navigate: nothing, replace: nothing, goBack: nothing }, login: nothing }}>
        <MarevoPasswordSecurity />
      </AccountNavProvider>
    </QueryClientProvider>
  );
}
