import { File, Paths } from 'expo-file-system';
import { fileSize, readFileRange } from './fileBytes';
import { forgetPictures } from './forgetPictures';
import { keepPicture } from './keepPicture';

const bytes = Uint8Array.from({ length: 20_000 }, (_, index) => (index * 7) % 256);
const file = new File(Paths.cache, 'video.mp4');

beforeAll(() => file.write(bytes));

it.each([
  ['the whole file', 0, 20_000],
  ['a range that is longer than one piece', 5, 15_000],
  ['the last bytes, not more', 19_990, 500],
  ['nothing behind the end', 20_000, 5],
])('reads %s', async (_, position, length) => {
  const expected = Buffer.from(bytes.slice(position, position + length)).toString('base64');
  expect(await readFileRange(file.uri, position, length)).toBe(expected);
});

it('knows the size, and a file that is not there', async () => {
  expect(await fileSize(file.uri)).toBe(20_000);
  expect(await fileSize('file:///mock/cache/none.mp4')).toBeUndefined();
});

it('keeps a picture in a file until it is sent, at most until pictures are forgotten', async () => {
  const base64 = Buffer.from(bytes).toString('base64');
  const uri = await keepPicture({ base64, mimeType: 'image/jpeg' });
  expect(await readFileRange(uri, 0, Number.POSITIVE_INFINITY)).toBe(base64);
  forgetPictures();
  expect(await fileSize(uri)).toBeUndefined();
});
