type SessionRejectedHandler = () => void;

let handler: SessionRejectedHandler | null = null;

/**
 * Sets what is called when the server no longer takes the merchant's token. There is one handler, and the last caller
 * wins.
 */
export function setSessionRejectedHandler(next: SessionRejectedHandler | null): void {
  handler = next;
}

export const rejectSession = () => handler?.();
