import { Directory, File, Paths } from 'expo-file-system';
import { randomUuid } from './random';

/**
 * Puts a picture into a temporary file, where it takes no memory until it is sent, and returns the file's address. Read
 * it by `readFileRange`, and remove it by `discardFile` after use. `forgetPictures` removes it, too.
 */
export async function keepPicture({ base64 }: { base64: string; mimeType: string }): Promise<string> {
  const folder = new Directory(Paths.cache, 'ImageManipulator');
  folder.create({ intermediates: true, idempotent: true });
  const file = new File(folder, `kept-${randomUuid()}`);
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}
