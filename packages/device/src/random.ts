import { getRandomBytes, randomUUID } from 'expo-crypto';

export const randomUuid = (): string => randomUUID();
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
