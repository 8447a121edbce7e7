import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';
import { forgetSignIn, recallForms } from '@marevo/ui/writes';

const typedWords = createSessionVault('marevo.agents.typed_words', keyValueStore, { strict: true });

// In memory only. A screen that waits for an answer compares the token before and after: another one means that
// somebody else has signed in meanwhile, and the answer is dropped.
let token: string | undefined;
let agent: string | undefined;
/** The agent who signed in last, known even after a sign-out. */
let lastAgent: string | undefined;

export const bearerToken = () => token;

/** The agent's id, under which the phone keeps what is theirs. */
export const signedInAgent = () => agent ?? null;

/** Without the agent's id, the phone keeps nothing of theirs. */
export function setBearerToken(next: string | undefined, agentId?: string): void {
  token = next;
  agent = agentId;
  // An agent who signs in again, such as after the end of a session, finds what they had typed.
  if (next === undefined || (agentId !== undefined && agentId === lastAgent)) return;
  lastAgent = agentId;
  forgetSignIn();
  recallForms(agentId, typedWords);
}
