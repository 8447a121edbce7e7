export const ASSISTANT_FAB_SIZE = 56;

/** Room that scrolling content leaves at its end wherever the button floats over it. */
export const ASSISTANT_FAB_CLEARANCE = 88;
