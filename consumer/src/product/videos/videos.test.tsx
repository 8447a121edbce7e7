/*
 * Checks how lengths are written, then drives the gallery as a user would: press play, mute, go to
 * another screen, come back and choose another video. The elements are found by their accessible
 * names, so these tests also fix the wording of labels and notes. The player comes from a mocked
 * `loadVideoPlayer`, and the case where it can't be loaded has to run first.
 */
import { loadVideoPlayer } from '@marevo/device';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPart } from '../../testing/openScreen';
import { ProductVideoGallery } from './ProductVideoGallery';
import { videoLength } from './videoLength';

const clip = (name: string) => ({ url: `https://videos.test/${name}.mp4`, duration_seconds: 75 });

it.each([
  [75, '1:15'],
  [5, '0:05'],
  [0, '0:00'],
  [59.6, '1:00'],
  [3600, '60:00'],
  [null, ''],
])('writes %s seconds as "%s"', (seconds, text) => expect(videoLength(seconds)).toBe(text));

// Runs before the others: once the player has been loaded, it stays.
it('asks for a newer app where this one has no player', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPart(<ProductVideoGallery videos={[clip('a')]} title="Rice" />, {});
  // The gallery is already open here, and this is still in time: the player is asked for only
  // after the play button is pressed.
  jest.mocked(loadVideoPlayer).mockRejectedValueOnce(new Error('no native module'));
  fireEvent.press(screen.getByRole('button', { name: 'Play video: Rice, 1:15' }));
  // Lets the rejected promise settle, so that the note is on the screen before it is looked for.
  await act(async () => undefined);
  screen.getByText('Update the Marevo app to watch product videos.');
});

it('plays the chosen video until another screen comes in front, and says when it can not be played', async () => {
  const { container } = await openPart(
    <ProductVideoGallery videos={[clip('a'), clip('b'), clip('c')]} title="Rice" />,
    {},
  );
  screen.getByText('Product videos (3)');
  fireEvent.press(screen.getByRole('button', { name: 'Video 2' }));
  fireEvent.press(screen.getByRole('button', { name: 'Play video: Rice, video 2, 1:15' }));
  const player = await screen.findByLabelText('Video: Rice, video 2');
  expect(player).toHaveProp('url', clip('b').url);

  fireEvent.press(screen.getByRole('button', { name: 'Mute video' }));
  expect(screen.getByLabelText('Video: Rice, video 2')).toHaveProp('muted', true);
  // Looks the player up again at each call to read its current props. Hidden elements are included
  // because the gallery lies behind the pushed screen when the second check runs.
  const isPaused = () => screen.getByLabelText('Video: Rice, video 2', { includeHiddenElements: true }).props.paused;
  expect(isPaused()).toBe(false);
  await act(async () => container.dispatch(StackActions.push('Home')));
  expect(isPaused()).toBe(true);
  await act(async () => container.goBack());
  fireEvent(screen.getByLabelText('Video: Rice, video 2'), 'fail');
  screen.getByText('This video could not be played. Try again later.');

  // Another video gives `ProductVideo` another key, so the failure is gone and the play button is
  // back.
  fireEvent.press(screen.getByRole('button', { name: 'Video 1' }));
  screen.getByRole('button', { name: 'Play video: Rice, video 1, 1:15' });
});
