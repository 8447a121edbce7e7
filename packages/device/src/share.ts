import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** The other app may still read a file after the sheet has closed. */
const KEPT_MS = 10 * 60_000;

const folder = () => new Directory(Paths.cache, 'shared');
let removal: ReturnType<typeof setTimeout> | undefined;

/** The share sheet. Closing it is no failure. */
export const share = {
  /** Android hands over a few hundred thousand characters at most: share a longer text as a file. */
  async text({ message, title }: { message: string; title?: string }): Promise<void> {
    await Share.share({ message, title }, { dialogTitle: title });
  },

  /** The file is removed after ten minutes. */
  async file({ name, mimeType, text }: { name: string; mimeType: string; text: string }): Promise<void> {
    share.removeFiles();
    folder().create({ intermediates: true, idempotent: true });
    const file = new File(folder(), name.replace(/[\\/]/g, '-'));
    file.write(text);
    try {
      await shareAsync(file.uri, { mimeType, dialogTitle: name });
    } finally {
      removal = setTimeout(share.removeFiles, KEPT_MS);
    }
  },

  /** Removes what was shared, also by an earlier run of the app. Never fails: the system cleans the rest. */
  removeFiles(): void {
    clearTimeout(removal);
    try {
      if (folder().exists) folder().delete();
    } catch {
      // The next start tries again.
    }
  },
};
