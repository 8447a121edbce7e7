import { pathMatches } from './answerLevers';
import { record } from './fields';
import { stateOf, type World } from './World';

/** Fields that the answers to a path hold although no service of the sandbox knows them. */
export interface FurtherFields {
  /** A path without query, where "*" stands for any text. */
  path: string;
  /** Which records get the fields, at any depth of the answer: all that hold at least these values. */
  where: Record<string, unknown>;
  /** What these records get. A record joins the one that stands there; all else takes the place of what was there. */
  fields: Record<string, unknown>;
}

export const furtherFieldsIn = stateOf<FurtherFields[]>(() => []);

const isRecord = (value: unknown): value is Record<string, unknown> => record(value) === value;

const holds = (value: unknown, wanted: unknown): boolean =>
  isRecord(value) && isRecord(wanted)
    ? Object.entries(wanted).every(([name, one]) => holds(value[name], one))
    : JSON.stringify(value) === JSON.stringify(wanted);

const joined = (value: unknown, more: unknown): unknown =>
  isRecord(value) && isRecord(more)
    ? { ...value, ...Object.fromEntries(Object.entries(more).map(([name, one]) => [name, joined(value[name], one)])) }
    : more;

function filled(value: unknown, further: FurtherFields[]): unknown {
  if (Array.isArray(value)) return value.map((one) => filled(one, further));
  if (!isRecord(value)) return value;
  const inside = Object.fromEntries(Object.entries(value).map(([name, one]) => [name, filled(one, further)]));
  return further
    .filter(({ where }) => holds(value, where))
    .reduce<unknown>((all, { fields }) => joined(all, fields), inside);
}

/** The JSON of an answer with all that samples and levers say further about its records. */
export function withFurtherFields(world: World, url: string, json: string): string {
  const further = furtherFieldsIn(world).filter(({ path }) => pathMatches(path, url));
  return further.length > 0 ? JSON.stringify(filled(JSON.parse(json), further)) : json;
}
