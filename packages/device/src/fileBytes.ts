import { File, FileMode } from 'expo-file-system';
import { bytesToBase64 } from './bytesToBase64';

/** Undefined when there is no such file. */
export async function fileSize(uri: string): Promise<number | undefined> {
  const file = new File(uri);
  return file.exists ? file.size : undefined;
}

/** The bytes from `position` on as base64, at most `length` of them and never past the end of the file. */
export async function readFileRange(uri: string, position: number, length: number): Promise<string> {
  const file = new File(uri);
  // The phone reads and encodes a whole file beside the app's own thread.
  if (position === 0 && length >= file.size) return file.base64();
  const handle = file.open(FileMode.ReadOnly);
  try {
    handle.offset = position;
    return bytesToBase64(handle.readBytes(length));
  } finally {
    handle.close();
  }
}
