import { downloadFile } from './downloadFile.web';
import type { share as phone } from './share';

/** If a browser has no share sheet, what is shared becomes a download, and a message says so. */
export const share: typeof phone = {
  async text({ message, title }) {
    const name = title ?? 'message.txt';
    const download = () => {
      downloadFile(name, new Blob([message], { type: 'text/plain' }));
      window.alert(`This browser can't share. The text was saved as a file: ${name}`);
    };
    if (!navigator.share) return download();
    await navigator.share({ text: message, title }).catch((error: Error) => {
      // An `AbortError` only means that the user has closed the sheet.
      if (error.name !== 'AbortError') download();
    });
  },
  file: async ({ name, mimeType, text }) => downloadFile(name, new Blob([text], { type: mimeType })),
  removeFiles: () => undefined,
};
