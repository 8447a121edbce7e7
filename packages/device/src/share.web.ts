import { downloadFile } from './downloadFile.web';
import type { share as phone } from './share';

/** Where a browser has no share sheet, what is shared becomes a download. */
export const share: typeof phone = {
  async text({ message, title }) {
    if (!navigator.share) return downloadFile(title ?? 'message.txt', new Blob([message], { type: 'text/plain' }));
    await navigator.share({ text: message, title }).catch((error: Error) => {
      // Somebody has closed the sheet.
      if (error.name !== 'AbortError') throw error;
    });
  },
  file: async ({ name, mimeType, text }) => downloadFile(name, new Blob([text], { type: mimeType })),
  removeFiles: () => undefined,
};
