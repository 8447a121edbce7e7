import type { FastifyRequest } from 'fastify';
import { type Content, written } from './answer';
import { record, text } from './fields';
import { stateOf, type World } from './World';

/** The names under which clients send the key of a write that they may repeat. */
const FIELDS = [
  'client_message_id',
  'client_request_id',
  'clientMessageId',
  'clientRequestId',
  'idempotencyKey',
  'idempotency_key',
  'key',
  'registrationKey',
  'requestKey',
  'request_id',
  'request_key',
];

const firstAnswersIn = stateOf(() => new Map<string, Content>());

function keyOf(request: FastifyRequest): string {
  const body = record(request.body);
  return text(request.headers['x-client-operation-id']) || FIELDS.map((name) => text(body[name])).find(Boolean) || '';
}

/** A handler that knows repeated calls by itself returns this, and is then asked each time. */
export class AskedEachTime {
  constructor(readonly body: unknown) {}
}

/**
 * Does the work once for each request key of a caller; a repeat gets the first answer again, also after a new sign-in.
 * A refused call leaves no trace, so the same key may try again.
 */
export function oncePerKey(
  { world, request, caller }: { world: World; request: FastifyRequest; caller: string },
  work: () => unknown,
): unknown {
  const key = request.method === 'GET' ? '' : keyOf(request);
  const answers = firstAnswersIn(world);
  const name = JSON.stringify([caller, request.method, request.url, key]);
  const first = key && answers.get(name);
  if (first) return first;
  const body = work();
  if (body instanceof AskedEachTime) return body.body;
  if (!key) return body;
  const answer = written(body);
  answers.set(name, answer);
  return answer;
}
