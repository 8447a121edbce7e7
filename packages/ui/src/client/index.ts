// What the clients of the feature packages and of the agents app share. Each has its own rule for paths.
export { ApiError } from '../network/ApiError';
export { isRecord } from '../network/isRecord';
export { AnswerCache } from './AnswerCache';
export { callHeaders } from './callHeaders';
export { orEmpty } from './orEmpty';
export { formQuery, path, query } from './path';
export { type AnswerRules, readAnswer } from './readAnswer';
export { readForRow } from './readForRow';
export { readNow } from './readNow';
export { readResult } from './readResult';
export { noteWrite, waitingWrites, writesEnded } from './runningWrites';
export { type SessionGuard, sessionSlot } from './sessionSlot';
export { showNow } from './showNow';
export { watchExpiry } from './watchExpiry';
export { asItCame, withEmptyLists } from './withEmptyLists';
