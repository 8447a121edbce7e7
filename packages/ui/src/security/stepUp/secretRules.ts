/** How many digits an app PIN has. */
export const APP_PIN = { shortest: 4, longest: 6 } as const;

/** In dots. */
export const SHORTEST_PATTERN = 4;

/** How many digits of a one-time code are typed before it can be sent, and at most. */
export const STEP_UP_CODE = { shortest: 4, longest: 6 } as const;
