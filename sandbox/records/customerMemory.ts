/*
 * Holds one memory per customer and makes it on first request.
 */
import { stateOf } from '../server/World';

/** A habit that the assistant noticed from orders. */
interface Habit {
  id: string;
  label: string;
  value: string;
  evidence: Record<string, number>;
  is_new: boolean;
}

interface CustomerMemory {
  personalizes: boolean;
  habits: Habit[];
}

const memoriesIn = stateOf(() => new Map<string, CustomerMemory>());

/**
 * Stores the default before returning it, so that what a caller changes on the object is still
 * there at the next call.
 */
export function memoryOf(world: Parameters<typeof memoriesIn>[0], customerId: string): CustomerMemory {
  const memory = memoriesIn(world).get(customerId) ?? { personalizes: true, habits: [] };
  memoriesIn(world).set(customerId, memory);
  return memory;
}
