/** Links that begin with this scheme and "://" open the app. */
export const appScheme = 'marevo-agents';
