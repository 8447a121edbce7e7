let made = 0;

/** Four digits for a handover: a new PIN each time. After a restart, the same PINs come again in the same order. */
export function newPin(): string {
  made += 1;
  return String((made * 7919) % 10_000).padStart(4, '0');
}
