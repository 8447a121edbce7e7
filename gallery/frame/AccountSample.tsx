import { AccountNavProvider, Card, configureAccountKit, Stack, ThemedText } from '@marevo/ui';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { Sample } from './Sample';

type Configuration = Parameters<typeof configureAccountKit>[0];
type NavValue = ComponentProps<typeof AccountNavProvider>['value'];

/** Lets `request` answer in place of the server. One page shows one app, since there is one account kit. */
export function useSampleAccountKit(request: Configuration['request'], app: Configuration['app'] = 'MAREVO_AGENT') {
  useState(() => configureAccountKit({ app, request, device: () => ({ label: 'Gallery', platform: 'web' }) }));
}

/** For the `Frame` of an account screen, which otherwise fills the window. */
export function SampleFrame({ children }: { children?: ReactNode }) {
  return (
    <Card style={{ maxWidth: 480 }}>
      <Stack>{children}</Stack>
    </Card>
  );
}

interface AccountSampleProps {
  name: string;
  params?: NavValue['params'];
  loginFooter?: ReactNode;
  children: ReactNode;
}

/** An account screen with its route parameters; the text below it says where the screen leads to. */
export function AccountSample({ name, params, loginFooter, children }: AccountSampleProps) {
  const [next, setNext] = useState('');
  const nav = { navigate: setNext, replace: setNext, goBack: () => setNext('the screen before') };
  return (
    <Sample name={name}>
      <AccountNavProvider
        value={{ nav, params, loginFooter, login: ({ actor }) => setNext(`the app, as ${actor.id}`) }}
      >
        {children}
      </AccountNavProvider>
      {next !== '' && <ThemedText variant="label">Leads to {next}</ThemedText>}
    </Sample>
  );
}
