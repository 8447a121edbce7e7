import { opsChatApi } from '../../api/calls/chats';
import { type ClientSession, currentSession } from '../../api/clientSession';

/** One value for each session, made when it is first asked for. What it holds about a customer goes with the session. */
function perSession<Value>(make: () => Value): () => Value {
  const values = new WeakMap<ClientSession, Value>();
  return () => {
    const session = currentSession();
    const value = values.get(session) ?? make();
    values.set(session, value);
    return value;
  };
}

/** The delivery chats' client. Unsent texts live as long as it does, so each session has its own. */
export const sessionOpsChats = perSession(() => ({ ...opsChatApi }));
