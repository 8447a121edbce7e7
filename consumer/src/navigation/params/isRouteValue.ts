// biome-ignore lint/suspicious/noControlCharactersInRegex: They have no place in an id.
const CONTROL_CHARACTER = /[\u0000-\u001f\u007f]/;

/** Whether a parameter can be an id or a name: filled text on one line. */
export const isRouteValue = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '' && !CONTROL_CHARACTER.test(value);
