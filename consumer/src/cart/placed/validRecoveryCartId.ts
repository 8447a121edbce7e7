/** Whether a cart's id may be kept on the device and be put into a path later. */
export const validRecoveryCartId = (id: unknown): id is string => typeof id === 'string' && /^[\w-]{1,128}$/.test(id);
