import { isDefiniteRefusal } from './isDefiniteRefusal';

/**
 * For a call that sends a PIN or a code. If it is refused, its field is emptied: it is full, and the right one could
 * not be typed. After a lost answer it stays, since it may be right.
 */
export async function emptyIfRefused<Answer>(call: Promise<Answer>, empty: () => void): Promise<Answer> {
  try {
    return await call;
  } catch (error) {
    if (isDefiniteRefusal(error)) empty();
    throw error;
  }
}
