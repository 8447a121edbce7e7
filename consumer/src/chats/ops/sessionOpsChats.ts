import { opsChatApi } from '../../api/calls/chats';
import { perSession } from '../../session/perSession';

/** The delivery chats' client. Unsent texts live as long as it does, so each session has its own. */
export const sessionOpsChats = perSession(() => ({ ...opsChatApi }));
