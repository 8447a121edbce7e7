import { perSignIn } from '@marevo/ui/writes';

const references = perSignIn(() => new Set<string>());

/**
 * The references of the customers whom the agent has added or given another number, as long as nobody knows whose orders
 * are under it: it may be mistyped, and lead to a stranger's account.
 */
export const newCustomers = () => references('');
