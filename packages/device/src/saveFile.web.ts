import { downloadFile } from './downloadFile.web';
import type { saveFile as phone } from './saveFile';

/** A browser saves into its own folder for downloads. */
export const saveFile: typeof phone = async ({ name, mimeType, base64 }) => {
  const content = await fetch(`data:${mimeType};base64,${base64}`);
  downloadFile(name, await content.blob());
  return 'saved';
};
