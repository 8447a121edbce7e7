import { fireEvent, render, screen } from '@testing-library/react-native';
import { InviteCodeField } from './InviteCodeField';
import { clearWorkerInvite, pendingWorkerInvite } from './workerInvite';

const LABEL = 'Invitation code (optional)';
const WRONG = 'A code is the letter W followed by 10 letters and numbers.';
afterEach(clearWorkerInvite);

it('keeps the code that it shows, and no other', () => {
  const { unmount } = render(<InviteCodeField />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText(LABEL), text);
  type(' wabcd efgh23 ');
  expect(screen.getByLabelText(LABEL)).toHaveProp('value', 'WABCDEFGH23');
  expect(pendingWorkerInvite()).toBe('WABCDEFGH23');
  for (const wrong of ['WABCDEFGH01', 'WABCDEFGH2', 'WABCDEFGH234', 'XABCDEFGH23', 'WABCD FGH23']) {
    type(wrong);
    screen.getByText(WRONG);
    expect(pendingWorkerInvite()).toBeUndefined();
  }
  type('');
  expect(screen.queryByText(WRONG)).toBeNull();
  type('WABCDEFGH23');
  unmount();
  render(<InviteCodeField />);
  expect(screen.getByLabelText(LABEL)).toHaveProp('value', 'WABCDEFGH23');
});
