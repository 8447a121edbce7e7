import { bytesToBase64 } from './bytesToBase64';
import type { fileSize as phoneFileSize, readFileRange as phoneReadFileRange } from './fileBytes';

const openFile = async (uri: string) => (await fetch(uri)).blob();

export const fileSize: typeof phoneFileSize = async (uri) => (await openFile(uri)).size;

export const readFileRange: typeof phoneReadFileRange = async (uri, position, length) => {
  const range = (await openFile(uri)).slice(position, position + length);
  return bytesToBase64(new Uint8Array(await range.arrayBuffer()));
};
