import type { FastifyRequest } from 'fastify';
import type { Answer } from './answer';
import { record, text } from './fields';
import { stateOf, type World } from './World';

/** The names under which clients send the key of a write that they may repeat. */
const FIELDS = [
  'client_message_id',
  'clientMessageId',
  'clientRequestId',
  'idempotencyKey',
  'idempotency_key',
  'request_id',
  'request_key',
];

const firstAnswersIn = stateOf(() => new Map<string, Answer>());

function keyOf(request: FastifyRequest): string {
  const body = record(request.body);
  return text(request.headers['x-client-operation-id']) || FIELDS.map((name) => text(body[name])).find(Boolean) || '';
}

/**
 * Does the work once for each request key of a caller; a repeat gets the first answer again.
 * A refused call leaves no trace, so the same key may try again.
 */
export function oncePerKey(world: World, request: FastifyRequest, work: () => Answer): Answer {
  const key = request.method === 'GET' ? '' : keyOf(request);
  if (!key) return work();
  const answers = firstAnswersIn(world);
  const name = JSON.stringify([request.headers.authorization, request.method, request.url, key]);
  const first = answers.get(name);
  if (first) return first;
  const answer = work();
  if (answer.status < 300) answers.set(name, answer);
  return answer;
}
