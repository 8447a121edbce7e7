import { pickPhoto } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { act, renderHook } from '@testing-library/react-native';
import { usePhotoDraft } from './usePhotoDraft';

const MOST_CHARACTERS = 5 * 1024 * 1024;

const photo = (base64 = 'AAAA', mediaType = 'image/jpeg') => ({ base64, mediaType });
const draft = (save?: Parameters<typeof usePhotoDraft>[1]) => renderHook(() => usePhotoDraft(undefined, save)).result;

beforeEach(resetDevice);

it('opens one picker for two quick taps, and none for a full message', async () => {
  const photos = draft();
  await act(async () => {
    photos.current.add();
    photos.current.add();
  });
  expect(pickPhoto).toHaveBeenCalledTimes(1);
  expect(photos.current.photos).toEqual([photo('/9j/AAAA')]);

  act(() => photos.current.restore([photo(), photo(), photo(), photo()]));
  expect(photos.current.full).toBe(true);
  await act(async () => photos.current.add());
  expect(photos.current.error).toBe('You can send up to 4 photos in one message.');
  expect(pickPhoto).toHaveBeenCalledTimes(1);
});

it.each([
  ['of another type', 4, 'image/webp', 'Only JPEG and PNG photos can be sent in a chat.'],
  ['up to the size limit', MOST_CHARACTERS - 4, 'image/png', undefined],
  [
    'above it',
    MOST_CHARACTERS - 3,
    'image/png',
    'These photos are too large together. Remove a photo or choose a smaller one.',
  ],
])('takes or refuses a photo: %s', async (_name, characters, mimeType, error) => {
  const photos = draft();
  act(() => photos.current.restore([photo()]));
  answers.photo = { base64: 'x'.repeat(characters), mimeType };
  await act(async () => photos.current.add());
  expect(photos.current.error).toBe(error);
  expect(photos.current.photos).toHaveLength(error ? 1 : 2);
});

it('keeps a photo that is ready only after its chat was left', async () => {
  let finish: (picked: typeof answers.photo) => void = () => undefined;
  jest.mocked(pickPhoto).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const save = jest.fn();
  const { result, unmount } = renderHook(() => usePhotoDraft(undefined, save));
  act(() => result.current.add());
  unmount();
  await act(async () => finish(answers.photo));
  expect(save).toHaveBeenCalledWith([photo('/9j/AAAA')]);
});

it('changes nothing that could not be saved', async () => {
  const photos = draft(async () => {
    throw new Error('Session changed. Reopen this chat.');
  });
  act(() => photos.current.restore([photo()]));
  await act(async () => photos.current.add());
  expect(photos.current.error).toBe('Session changed. Reopen this chat.');
  await act(async () => photos.current.remove(0));
  expect(photos.current.error).toBe('Could not save the photo change. Try again.');
  expect(photos.current).toMatchObject({ photos: [photo()], busy: false });
});
