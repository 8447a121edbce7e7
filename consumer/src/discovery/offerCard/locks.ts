const taken = new Set<string>();

/**
 * Cards of one offer may stand on several screens, and all of them change one cart. Returns a function that gives the
 * lock back, or nothing while another card holds it.
 */
export function takeLock(name: string): (() => void) | undefined {
  if (taken.has(name)) return undefined;
  taken.add(name);
  return () => void taken.delete(name);
}
