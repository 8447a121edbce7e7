export const NOT_COMPLETED = 'Google sign-in could not be completed. Tap Continue with Google to start again.';
export const LOST = 'Could not complete sign-in. Check your connection and tap Continue with Google to start again.';
