import { Directory, File, Paths } from 'expo-file-system';
import { forgetPictures } from './forgetPictures';

it('removes the pictures and nothing else', () => {
  forgetPictures();
  const files = ['image_cache/v2', 'ImagePicker', 'shared'].map((name) => {
    const folder = new Directory(Paths.cache, name);
    folder.create({ intermediates: true });
    const file = new File(folder, 'one.jpg');
    file.write('picture');
    return file;
  });
  forgetPictures();
  expect(files.map((file) => file.exists)).toEqual([false, false, true]);
});
