export interface MemoryItem {
  id: string;
  /** "preference" if the customer said so, "inferred" if the assistant concluded it from orders. */
  type: string;
  /** The name of the preference, or the kind of conclusion. */
  label: string;
  value: unknown;
  /** The numbers on which the conclusion is based. */
  evidence?: Record<string, unknown> | null;
  /** True until the customer has seen this conclusion. */
  is_new?: boolean;
}

/** What the assistant remembers about the customer. */
export interface AssistantMemory {
  personalization_enabled: boolean;
  new_inferred_count: number;
  items: MemoryItem[];
}
