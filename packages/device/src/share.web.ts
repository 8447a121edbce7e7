import { downloadFile } from './downloadFile.web';
import type { share as phone } from './share';

/** Desktop browsers have no share sheet, so what is shared becomes a download. */
export const share: typeof phone = {
  text: async ({ message, title = 'message.txt' }) => downloadFile(title, new Blob([message], { type: 'text/plain' })),
  file: async ({ name, mimeType, text }) => downloadFile(name, new Blob([text], { type: mimeType })),
  removeFiles: () => undefined,
};
