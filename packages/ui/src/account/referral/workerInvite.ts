import { pageQuery, pageStorage } from './browserPage';

const KEY = 'marevo.workerInvite';
const FORMAT = /^W[A-Z2-9]{10}$/;

let remembered: string | undefined;

function validCode(text = ''): string | undefined {
  const code = text.trim().toUpperCase();
  return FORMAT.test(code) ? code : undefined;
}

/** The code of the staff worker who invited a partner, until it is used. */
export function pendingWorkerInvite(): string | undefined {
  const opened = validCode(pageQuery('invite'));
  if (opened) setWorkerInvite(opened);
  else remembered ??= validCode(pageStorage.get(KEY));
  return remembered;
}

/** Returns false, and keeps the earlier code, if the text is not a valid code. */
export function setWorkerInvite(text: string): boolean {
  const code = validCode(text);
  if (!code) return false;
  remembered = code;
  pageStorage.set(KEY, code);
  return true;
}

export function clearWorkerInvite(): void {
  remembered = undefined;
  pageStorage.remove(KEY);
}

// Reads the code at once, since the page address may change before a screen asks for it.
pendingWorkerInvite();
