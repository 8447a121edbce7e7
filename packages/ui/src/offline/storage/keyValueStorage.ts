/** Texts under keys, as the phone's own store keeps them. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  /** Writes all items or none. Not every store can do that. */
  setMany?(items: [key: string, value: string][]): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}
