// What the screens' registrations are made of. Parameters may come from a link, so they can be anything.
import { isRecord } from '@marevo/ui/client';

type Params = Record<string, unknown>;

type Rule = (params: unknown) => boolean;

export const paramsOf = (given: unknown): Params => (isRecord(given) ? given : {});

export const isEmpty = (params: unknown): boolean =>
  params === undefined || (isRecord(params) && Object.keys(params).length === 0);

export const hasOnly = (params: Params, ...names: string[]): boolean =>
  Object.keys(params).every((name) => names.includes(name));

// biome-ignore lint/suspicious/noControlCharactersInRegex: They have no place in an id.
const CONTROL_CHARACTER = /[\u0000-\u001f\u007f]/;

/** Whether a parameter can be an id or a name: filled text on one line. */
export const isRouteValue = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '' && !CONTROL_CHARACTER.test(value);

/** The screen can't open without this id. */
export const needsId =
  (name: string): Rule =>
  (params) =>
    isRouteValue(paramsOf(params)[name]);

/** The screen can open without this id, but not with a broken one. */
export const mayHaveId =
  (name: string): Rule =>
  (params) =>
    paramsOf(params)[name] === undefined || isRouteValue(paramsOf(params)[name]);

export const needsOneOf =
  (name: string, ...values: string[]): Rule =>
  (params) =>
    values.some((value) => paramsOf(params)[name] === value);

export const mayHaveOneOf =
  (name: string, ...values: string[]): Rule =>
  (params) =>
    paramsOf(params)[name] === undefined || needsOneOf(name, ...values)(params);

export const allOf =
  (...rules: Rule[]): Rule =>
  (params) =>
    rules.every((rule) => rule(params));
