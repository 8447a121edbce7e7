import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { configureFileLinks } from './fileLinks';
import { MessagePhotos } from './MessagePhotos';

type Props = ComponentProps<typeof MessagePhotos>;

const PHOTO = { photo_id: 'p1', url: '/files/old' };
const FULL = 'Photo, full size';
const RELOAD_FAILED = 'Could not reload this photo. It may no longer be available. Try again.';

const show = (props: Props) => render(<MessagePhotos photos={[PHOTO]} {...props} />);
const open = () => fireEvent.press(screen.getByTestId('chat-photo-p1'));
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

afterEach(() => configureFileLinks((link) => link));

it('opens a photo until it is taken down', () => {
  const { rerender } = show({});
  open();
  expect(screen.getByLabelText(FULL)).toHaveProp('source', { uri: '/files/old' });
  rerender(<MessagePhotos photos={[{ ...PHOTO, taken_down: true }]} />);
  expect(screen.queryByTestId('chat-photo-viewer')).toBeNull();
  expect(screen.getByTestId('chat-photo-removed-p1')).toHaveTextContent('Photo removed by Marevo');
  rerender(<MessagePhotos photos={[PHOTO]} />);
  expect(screen.queryByTestId('chat-photo-viewer')).toBeNull();
});

it('keeps the link that works and takes the new one when it fails', () => {
  configureFileLinks((link) => `https://api.marevo.test${link}`);
  const { rerender } = show({});
  open();
  rerender(<MessagePhotos photos={[{ ...PHOTO, url: '/files/new' }]} />);
  expect(screen.getByLabelText(FULL)).toHaveProp('source', { uri: 'https://api.marevo.test/files/old' });
  fireEvent(screen.getByLabelText(FULL), 'error');
  expect(screen.getByLabelText(FULL)).toHaveProp('source', { uri: 'https://api.marevo.test/files/new' });
});

it('reloads a photo whose link has expired', async () => {
  const onRefresh = jest.fn().mockRejectedValueOnce(new Error('Gone')).mockResolvedValueOnce(PHOTO);
  show({ onRefresh });
  open();
  fireEvent(screen.getByLabelText(FULL), 'error');
  await press('Reload photo');
  expect(screen.getByText(RELOAD_FAILED)).toBeOnTheScreen();
  await press('Reload photo');
  expect(onRefresh).toHaveBeenLastCalledWith('p1');
  expect(screen.getByLabelText(FULL)).toBeOnTheScreen();
  expect(screen.queryByText(RELOAD_FAILED)).toBeNull();
});

it('reports the photos of others', async () => {
  const onReport = jest.fn().mockRejectedValueOnce(new Error('Wait a minute.')).mockResolvedValueOnce(null);
  show({ onReport, mine: true });
  open();
  expect(screen.queryByTestId('chat-photo-report')).toBeNull();
  screen.unmount();

  show({ onReport });
  open();
  fireEvent.press(screen.getByTestId('chat-photo-report'));
  fireEvent.changeText(screen.getByTestId('chat-photo-report-reason'), ' A stolen picture ');
  const send = () => act(async () => fireEvent.press(screen.getByTestId('chat-photo-report-send')));
  await send();
  expect(screen.getByText('Wait a minute.')).toBeOnTheScreen();
  await send();
  expect(onReport.mock.calls).toEqual([
    ['p1', 'A stolen picture'],
    ['p1', 'A stolen picture'],
  ]);
  expect(screen.getByText('Reported. Marevo staff will look at this photo.')).toBeOnTheScreen();
  expect(screen.queryByTestId('chat-photo-report-reason')).toBeNull();
});
