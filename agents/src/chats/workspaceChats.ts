import { type HumanChatApi, makeHumanChatApi } from '@marevo/ui';
import { perAgent } from '../session/perAgent';
import { request } from '../session/request';

/** The chats of a workspace, by the beginning of its paths. They remember unsent messages. */
export const workspaceChats = perAgent(
  // Agents have no desk to write to.
  (base): HumanChatApi => ({ ...makeHumanChatApi(request, base), openDesk: undefined }),
);
