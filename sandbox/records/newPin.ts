let made = 0;

/** Four digits for a handover: another PIN each time, and the same ones again after the next start. */
export function newPin(): string {
  made += 1;
  return String((made * 7919) % 10_000).padStart(4, '0');
}
