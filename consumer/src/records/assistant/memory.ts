export interface MemoryItem {
  id: string;
  /** "preference": the customer said so; "inferred": the assistant noticed it from orders. */
  type: string;
  /** The name of a preference, or the kind of what was noticed. */
  label: string;
  value: unknown;
  /** The counts that speak for what was noticed. */
  evidence?: Record<string, unknown> | null;
  /** Noticed, and not yet seen by the customer. */
  is_new?: boolean;
}

/** What the assistant remembers about the customer. */
export interface AssistantMemory {
  personalization_enabled: boolean;
  new_inferred_count: number;
  items: MemoryItem[];
}
