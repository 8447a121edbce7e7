// What the clients of the feature packages share. Each has its own rule for paths, and its own error.
export { callHeaders } from './callHeaders';
export { formQuery, path, query } from './path';
export { errorBody, readJson } from './readJson';
export { noteWrite, writesEnded } from './runningWrites';
export { type SessionGuard, sessionSlot } from './sessionSlot';
export { watchExpiry } from './watchExpiry';
