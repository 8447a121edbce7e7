import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** The share sheet. Closing it is no failure. */
export const share = {
  /** Android hands over a few hundred thousand characters at most; a longer text goes as a file. */
  async text({ message, title }: { message: string; title?: string }): Promise<void> {
    await Share.share({ message, title }, { dialogTitle: title });
  },

  async file({ name, mimeType, text }: { name: string; mimeType: string; text: string }): Promise<void> {
    const folder = new Directory(Paths.cache, 'shared');
    // The other app may still read the file after the sheet has closed, so it stays until the next one is shared.
    if (folder.exists) folder.delete();
    folder.create();
    const file = new File(folder, name.replace(/[\\/]/g, '-'));
    file.write(text);
    await shareAsync(file.uri, { mimeType, dialogTitle: name });
  },
};
