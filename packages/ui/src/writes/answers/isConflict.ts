/** With these, the server refuses a change because the record is newer than what the user has seen. */
export const CONFLICTS: readonly number[] = [409, 412];

export const isConflict = (error: unknown): boolean =>
  error instanceof Error && 'status' in error && CONFLICTS.includes(Number(error.status));
