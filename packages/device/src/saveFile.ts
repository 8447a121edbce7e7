import { Directory } from 'expo-file-system';
import { discardFile } from './discardFile';

export type FileToSave = {
  name: string;
  mimeType: string;
  base64: string;
  /** Called after the user has chosen the folder, which may take long: if it returns false, nothing is saved. */
  isStillWanted?: () => boolean;
};

async function pickFolder(): Promise<Directory | null> {
  try {
    return await Directory.pickDirectoryAsync();
  } catch (error) {
    if ((error as { code?: string }).code === 'ERR_PICKER_CANCELLED') return null;
    throw error;
  }
}

/** Writes a file into a folder that the user chooses. What could not be written whole is removed. */
export async function saveFile({
  name,
  mimeType,
  base64,
  isStillWanted = () => true,
}: FileToSave): Promise<'saved' | 'cancelled'> {
  const folder = await pickFolder();
  if (!folder || !isStillWanted()) return 'cancelled';
  const file = folder.createFile(name, mimeType);
  try {
    file.write(base64, { encoding: 'base64' });
    return 'saved';
  } catch (error) {
    discardFile(file.uri);
    throw error;
  }
}
