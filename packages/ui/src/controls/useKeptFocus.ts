/** A phone leaves the focus on what is disabled. */
export const useKeptFocus = (_isDisabled: boolean): (() => void) | undefined => undefined;
