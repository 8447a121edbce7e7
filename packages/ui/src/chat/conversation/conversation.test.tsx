import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { configureFileLinks } from '../photos/fileLinks';
import { Avatar, initialsOf } from './Avatar';
import { ConversationRow } from './ConversationRow';
import { useChatDraft } from './useChatDraft';

it.each([
  [' okello ', 'O'],
  ['Nakato  sarah namubiru', 'NN'],
  ['  ', ''],
])('the initials of "%s"', (name, initials) => expect(initialsOf(name)).toBe(initials));

it('shows initials in place of a picture that fails, and tries the next picture', () => {
  const { rerender } = render(<Avatar name="Sarah" imageUrl="https://files.test/old.jpg" />);
  fireEvent(screen.getByLabelText('Sarah, profile picture'), 'error');
  screen.getByText('S', { includeHiddenElements: true });
  rerender(<Avatar name="Sarah" imageUrl="https://files.test/new.jpg" />);
  screen.getByLabelText('Sarah, profile picture');
});

it('loads a picture that is named by its path from the server', () => {
  configureFileLinks((link) => `https://api.test${link}`);
  render(<Avatar name="Sarah" imageUrl="/files/sarah" />);
  const source = { uri: 'https://api.test/files/sarah' };
  expect(screen.getByLabelText('Sarah, profile picture')).toHaveProp('source', source);
});

it('counts unread messages up to 99', () => {
  const { rerender } = render(<ConversationRow title="Sarah" unreadCount={150} />);
  screen.getByText('99+ new');
  rerender(<ConversationRow title="Sarah" unreadCount={0} />);
  expect(screen.queryByText(/new/)).toBeNull();
});

it('keeps a draft for each conversation until it is emptied', () => {
  const open = (key: string) =>
    renderHook((props: { key: string }) => useChatDraft(props.key), { initialProps: { key } });
  const first = open('support:1');
  act(() => first.result.current[1]('Where is'));
  first.rerender({ key: 'support:2' });
  expect(first.result.current[0]).toBe('');
  first.unmount();

  const second = open('support:1');
  expect(second.result.current[0]).toBe('Where is');
  act(() => second.result.current[1](''));
  second.unmount();
  expect(open('support:1').result.current[0]).toBe('');
});
