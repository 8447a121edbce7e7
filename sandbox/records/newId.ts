let made = 0;

/** Tells records apart, and says in a log what they are: "session-12". */
export function newId(kind: string): string {
  made += 1;
  return `${kind}-${made}`;
}
