/*
 * Renders ApplicationsScreen with a chosen list of applications or an error, then looks for the
 * text that appears. The table pins which of the two admission forms opens first, and the last
 * test pins how an ended sign-in is reported.
 */
import { ApiError } from '@marevo/ui/client';
import { QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { queryCache } from '../session/queryCache';
import type { AgentApplication } from '../standing/AgentMe';
import { ApplicationsScreen } from './ApplicationsScreen';

const show = (applications?: Pick<AgentApplication, 'workspace' | 'status'>[], error: Error | null = null) => {
  // Without a list, `me` stays undefined, as for an account that was not read. An empty array
  // would still build an account, because it is truthy.
  const me = applications && {
    applications: applications.map((one) => ({ ...one, details: {}, version: 2 })),
    commerce: null,
    master: [],
  };
  const nothing = () => undefined;
  render(
    <QueryClientProvider client={queryCache}>
      <ApplicationsScreen me={me} error={error} refreshing={false} onRefresh={nothing} onSignOut={nothing} />
    </QueryClientProvider>,
  );
};

// A draft does not count as sent. In the last row both applications are sent, so the Agent form
// wins over the Master one.
it.each<[string, ...Pick<AgentApplication, 'workspace' | 'status'>[]]>([
  ['Master Agent application', { workspace: 'MASTER', status: 'SUBMITTED' }],
  ['Master Agent application', { workspace: 'MASTER', status: 'RETURNED' }],
  ['Become a Marevo Agent', { workspace: 'MASTER', status: 'DRAFT' }],
  [
    'Become a Marevo Agent',
    { workspace: 'MASTER', status: 'SUBMITTED' },
    { workspace: 'COMMERCE', status: 'RETURNED' },
  ],
])('begins with the application that its user has sent: %s', (title, ...applications) => {
  show(applications);
  screen.getByText(title);
});

it('says once that the sign-in has ended, and what to do then', () => {
  show(undefined, new ApiError(401, 'Your sign-in has ended.'));
  expect(screen.getAllByText(/sign-in has ended/)).toHaveLength(1);
  screen.getByText('Sign out, then sign in again.');
});
