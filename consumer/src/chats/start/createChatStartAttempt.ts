export type ChatStartKind = 'SUPPORT' | 'AI';

/** Lets one chat start at a time on a screen. A kind keeps its request id until a start of it has succeeded. */
export function createChatStartAttempt(makeId: () => string) {
  const ids = new Map<ChatStartKind, string>();
  let isRunning = false;
  return {
    /** The id to start with; null while another start runs. */
    begin(kind: ChatStartKind): string | null {
      if (isRunning) return null;
      isRunning = true;
      const id = ids.get(kind) ?? makeId();
      ids.set(kind, id);
      return id;
    },
    finish(kind: ChatStartKind, succeeded: boolean): void {
      isRunning = false;
      if (succeeded) ids.delete(kind);
    },
  };
}
