import { Directory, File, Paths } from 'expo-file-system';
import { takeLostPhoto } from './takeLostPhoto';

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    // The content of each drawn picture is its name.
    manipulate: (picture: string | { name: string }) => {
      const name = typeof picture === 'string' ? picture.split('/').pop() : picture.name;
      const saveAsync = async () => ({ uri: 'file:///mock/cache/small.jpg', base64: name });
      return {
        resize: jest.fn(),
        release: jest.fn(),
        renderAsync: async () => ({ name, width: 800, height: 600, saveAsync, release: jest.fn() }),
      };
    },
  },
}));

const folder = new Directory(Paths.cache, 'ImagePicker');

it('gives the photo that the camera left behind, once', async () => {
  const take = (since: number, until = Number.POSITIVE_INFINITY) => takeLostPhoto({ since, until, quality: 0.4 });
  expect(await take(0)).toBeNull();

  folder.create({ intermediates: true });
  new File(folder, 'video.mp4').write('film');
  new File(folder, 'cancelled.jpeg').write('');
  const photo = new File(folder, 'taken.jpeg');
  photo.write('photo');
  const taken = photo.info().modificationTime ?? 0;
  expect(await take(taken + 1)).toBeNull();
  expect(await take(0, taken)).toBeNull();
  expect(await take(taken)).toEqual({ base64: 'taken.jpeg', mimeType: 'image/jpeg' });
  expect(photo.exists).toBe(false);
  expect(await take(0)).toBeNull();
});

it('gives the first of several', async () => {
  folder.create({ intermediates: true, idempotent: true });
  for (const name of ['first.jpeg', 'second.jpeg']) {
    new File(folder, name).write('photo');
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  const photo = await takeLostPhoto({ since: 0, until: Number.POSITIVE_INFINITY, quality: 0.4 });
  expect(photo?.base64).toBe('first.jpeg');
});
