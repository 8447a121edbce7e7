/** Whether to offer a voice button. No speech recogniser is built in. */
export function speechSupported(): boolean {
  return false;
}

/** Listens once and gives the recognised words. */
export async function listenOnce(_options?: unknown): Promise<string> {
  throw new Error('Voice input is not available — please type instead.');
}
