/** For a code that was asked for without a clear answer: it may be on its way all the same. */
export const CODE_IN_DOUBT = 'If a code arrives, enter it here.';
