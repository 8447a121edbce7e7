import type { AssistantProposal } from '../../chat/assistantApi';

/** A message as the assistant's screens show it. */
export interface RoleChatMessage {
  id: string;
  /** "INBOUND" for the user's words; anything else for the assistant's. */
  direction: string;
  text: string;
  proposals: AssistantProposal[];
}
