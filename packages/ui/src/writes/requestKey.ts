const random = (length: number) => Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join('');

/** A fresh id for a write that may be repeated: the same one on each try, until its outcome is known. */
export function requestKey(prefix = '', letters = 6): string {
  return `${prefix}${Date.now()}-${random(letters)}`;
}

/** A shorter request key, for the calls that expect this form. */
export const shortRequestKey = (prefix = '', letters = 8) => `${prefix}${Date.now().toString(36)}-${random(letters)}`;

/** A request key in more letters. */
export const longRequestKey = (prefix = '') => `${requestKey(prefix, 8)}-${random(8)}`;
