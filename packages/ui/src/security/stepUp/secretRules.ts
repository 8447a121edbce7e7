/** How many digits an app PIN has. */
export const APP_PIN = { shortest: 4, longest: 6 } as const;

/** In dots. */
export const SHORTEST_PATTERN = 4;

/** The least and the most digits of a one-time code. */
export const STEP_UP_CODE = { shortest: 4, longest: 6 } as const;
