export const UNAVAILABLE_COPY = 'Marevo AI is not available right now. You can still browse and order as usual.';

export const BROWSE_CATEGORIES_LABEL = 'Browse categories';

/** In place of a block that the server sends to newer apps. */
export const UNKNOWN_BLOCK_COPY = 'This part of the message cannot be shown in this version of the app.';

export const SCOPE_LINE = 'I search stores near you and in other Marevo cities.';
