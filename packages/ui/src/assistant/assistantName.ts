/** The name under which the assistant speaks. */
export const ASSISTANT_NAME = 'Marevo';
