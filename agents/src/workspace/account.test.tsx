/*
 * Checks two ways in which a person learns where an account stands. The table presses the Agent
 * button in AccountActions as a Master Agent and compares the calls to both callbacks. The last
 * test renders ApplicationsScreen twice with the same account, first without and then with an
 * error.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { queryCache } from '../session/queryCache';
import type { AgentMe } from '../standing/AgentMe';
import { COMMERCE, masterChoice } from '../standing/workspaceChoice';
import { AccountActions } from './AccountActions';
import { ApplicationsScreen } from './ApplicationsScreen';

const business = { id: 'm1', business: { id: 'b1', legal_name: 'Owino Traders' } };
const me: AgentMe = { applications: [], commerce: { id: 'c1' }, master: [business] };
const nothing = () => undefined;

// The last two columns are lists of calls, each a list of arguments: `[[COMMERCE]]` means one call
// with COMMERCE, and `[]` means no call. An active account is switched to; a suspended one opens
// 'apply-agent' instead.
it.each([
  ['ACTIVE', [[COMMERCE]], []],
  ['SUSPENDED', [], [['apply-agent']]],
])('leads a master agent whose own agent account is %s to it, or to what became of it', (status, switched, opened) => {
  const [onSwitch, onOpen] = [jest.fn(), jest.fn()];
  const standing = { me: { ...me, commerceStatus: status }, choice: masterChoice(business), refreshing: false };
  render(<AccountActions {...standing} {...{ onSwitch, onOpen }} onRefresh={nothing} onSignOut={nothing} />);
  fireEvent.press(screen.getByRole('button', { name: 'Agent' }));
  expect([onSwitch.mock.calls, onOpen.mock.calls]).toEqual([switched, opened]);
});

// With neither memberships nor applications, the screen starts on the Agent form.
it('says that the status of an application could not be read again', () => {
  const props = {
    me: { ...me, commerce: null, master: [] },
    refreshing: false,
    onRefresh: nothing,
    onSignOut: nothing,
  };
  const screenWith = (error: Error | null) => (
    <QueryClientProvider client={queryCache}>
      <ApplicationsScreen {...props} error={error} />
    </QueryClientProvider>
  );
  render(screenWith(null));
  expect(screen.queryByRole('alert')).toBeNull();
  screen.rerender(screenWith(new Error('No connection')));
  expect(screen.getByRole('alert')).toHaveTextContent(/^Could not check your account/);
  // The form's button must still be there: a failed refresh adds a notice and does not take away
  // an account that was already read.
  expect(screen.getByRole('button', { name: 'Request approval' })).toBeOnTheScreen();
});
