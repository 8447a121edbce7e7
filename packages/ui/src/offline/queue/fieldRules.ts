/** Whether a field's value is allowed; an absent field counts as undefined. */
export type FieldRule = (value: unknown) => boolean;

export const textOf =
  (min: number, max = Number.POSITIVE_INFINITY): FieldRule =>
  (value) =>
    typeof value === 'string' && value.length >= min && value.length <= max;

export const matching =
  (pattern: RegExp): FieldRule =>
  (value) =>
    typeof value === 'string' && pattern.test(value);

export const oneOf =
  (...allowed: string[]): FieldRule =>
  (value) =>
    typeof value === 'string' && allowed.includes(value);

export const numberFrom =
  (min: number, max: number): FieldRule =>
  (value) =>
    typeof value === 'number' && value >= min && value <= max;

export const wholeFrom =
  (min: number): FieldRule =>
  (value) =>
    Number.isInteger(value) && Number(value) >= min;

export const flag: FieldRule = (value) => typeof value === 'boolean';
export const anything: FieldRule = () => true;

const ISO_DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/;

/** Only ISO 8601: which other forms can be read differs from one phone to the next. */
export const dateTime: FieldRule = (value) =>
  typeof value === 'string' && ISO_DATE_TIME.test(value) && !Number.isNaN(Date.parse(value));

export const orNull =
  (rule: FieldRule): FieldRule =>
  (value) =>
    value === null || rule(value);

export const optional =
  (rule: FieldRule): FieldRule =>
  (value) =>
    value === undefined || rule(value);

/** An object whose fields pass their rules, and that has no other field. */
export const recordOf =
  (fields: Record<string, FieldRule>): FieldRule =>
  (value) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return false;
    const found = new Map<string, unknown>(Object.entries(value));
    return (
      [...found.keys()].every((name) => Object.hasOwn(fields, name)) &&
      Object.entries(fields).every(([name, rule]) => rule(found.get(name)))
    );
  };

export const listOf =
  (min: number, max: number, rule: FieldRule): FieldRule =>
  (value) =>
    Array.isArray(value) && value.length >= min && value.length <= max && value.every(rule);
