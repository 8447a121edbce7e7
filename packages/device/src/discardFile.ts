import { File } from 'expo-file-system';

/** Removes a temporary copy. One that can't be removed is left to the system's own cleaning. */
export function discardFile(uri: string): void {
  try {
    new File(uri).delete();
  } catch {
    // The copy is gone already, or left to the system.
  }
}
