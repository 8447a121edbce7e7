import { useState } from 'react';

/**
 * The server may give a photo a new link each time a chat is read. The link that works stays in use, so that the photo
 * is not loaded again and again; the new one takes its place once it fails.
 */
export function useWorkingLink(newest: string) {
  const [used, setUsed] = useState<{ link?: string; failed?: boolean }>({ link: newest });
  const isOutdated = used.link === undefined || (used.failed && used.link !== newest);
  if (isOutdated) setUsed({ link: newest });
  return {
    link: used.link ?? newest,
    failed: used.failed === true,
    onError: () => setUsed({ link: used.link, failed: true }),
    /** Tries again, with the newest link that there is at the next drawing. */
    retry: () => setUsed({}),
  };
}
