type SessionRejectedHandler = () => void;

let handler: SessionRejectedHandler | null = null;

/** Says who hears that the server no longer takes the merchant's token. There is one handler, and the last caller wins. */
export function setSessionRejectedHandler(next: SessionRejectedHandler | null): void {
  handler = next;
}

export const rejectSession = () => handler?.();
