type SessionRejectedHandler = () => void;

let handler: SessionRejectedHandler | null = null;

/** Sets what runs when the server refuses the token. There is only one handler: the last caller's. */
export function setSessionRejectedHandler(next: SessionRejectedHandler | null): void {
  handler = next;
}

export const rejectSession = () => handler?.();
