import type { FastifyRequest } from 'fastify';
import { stateOf, type World } from './World';

const HEADERS = ['authorization', 'cache-control', 'content-type', 'x-client-operation-id', 'x-marevo-assistance'];
const KEPT = 2000;

export interface ArrivedRequest {
  at: string;
  method: string;
  /** With its query, without the world's prefix. */
  path: string;
  headers: Record<string, unknown>;
  body: unknown;
  /** The status of the answer, even if the answer then got lost; undefined for a call that never got one. */
  status?: number;
}

export const arrivedRequestsIn = stateOf<ArrivedRequest[]>(() => []);

export function noteRequest(world: World, request: FastifyRequest): ArrivedRequest {
  const arrived: ArrivedRequest = {
    at: world.timeIn(0),
    method: request.method,
    path: request.url,
    headers: Object.fromEntries(
      HEADERS.filter((name) => request.headers[name]).map((name) => [name, request.headers[name]]),
    ),
    body: request.body,
  };
  const all = arrivedRequestsIn(world);
  all.push(arrived);
  if (all.length > KEPT) all.shift();
  return arrived;
}
