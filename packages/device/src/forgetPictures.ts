import { Directory, Paths } from 'expo-file-system';

/** Where the phone keeps pictures: those from the server, the picker's and camera's, and our smaller copies. */
const FOLDERS = ['image_cache', 'ImagePicker', 'ImageManipulator'];

/** Removes every picture that the app has shown or taken. A cache that can't be removed is left to the system. */
export function forgetPictures(): void {
  for (const name of FOLDERS) {
    try {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    } catch {
      // The next start without a sign-in tries again.
    }
  }
}
