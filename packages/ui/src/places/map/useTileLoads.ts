import { useState } from 'react';

type Keys = readonly string[];
interface Loads {
  /** Raised by a reload: every tile gets a new key, and is asked for again. */
  generation: number;
  loaded: Keys;
  failed: Keys;
}

/** Panning about for long must not make the memory grow. */
const MAX_KEYS = 64;
const add = (keys: Keys, key: string): Keys => (keys.includes(key) ? keys : [...keys.slice(1 - MAX_KEYS), key]);

/** Which tiles have arrived and which could not be had. */
export function useTileLoads() {
  const [loads, setLoads] = useState<Loads>({ generation: 0, loaded: [], failed: [] });
  return {
    ...loads,
    onLoad: (key: string) => setLoads((now) => ({ ...now, loaded: add(now.loaded, key) })),
    onFail: (key: string) => setLoads((now) => ({ ...now, failed: add(now.failed, key) })),
    reload: () => setLoads(({ generation }) => ({ generation: generation + 1, loaded: [], failed: [] })),
  };
}
