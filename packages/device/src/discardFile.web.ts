import type { discardFile as phone } from './discardFile';

export const discardFile: typeof phone = (uri) => URL.revokeObjectURL(uri);
