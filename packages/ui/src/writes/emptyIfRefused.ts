import { isDefiniteRefusal } from './isDefiniteRefusal';

/**
 * For a call that sends a PIN or a code. Its field is full: unless the refused one goes, the right one can't be typed. After
 * a lost answer it stays, since it may be right.
 */
export async function emptyIfRefused<Answer>(call: Promise<Answer>, empty: () => void): Promise<Answer> {
  try {
    return await call;
  } catch (error) {
    if (isDefiniteRefusal(error)) empty();
    throw error;
  }
}
