/** The server refuses a change of a record that is newer than what its user has seen. */
export const CONFLICTS: readonly number[] = [409, 412];

export const isConflict = (error: unknown): boolean =>
  error instanceof Error && 'status' in error && CONFLICTS.includes(Number(error.status));
