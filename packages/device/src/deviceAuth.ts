import { authenticateAsync, getEnrolledLevelAsync, SecurityLevel } from 'expo-local-authentication';

/** The phone's own check of its user, by fingerprint, face, PIN, pattern or password. */
export const deviceAuth = {
  /** Every phone can have a screen lock, also one without a fingerprint reader. */
  isSupported: async (): Promise<boolean> => true,
  /** Whether the phone has at least a screen lock. */
  isEnrolled: async (): Promise<boolean> => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  /** False when the user cancels or fails. */
  authenticate: async (prompt: string): Promise<boolean> =>
    (await authenticateAsync({ promptMessage: prompt })).success,
};
