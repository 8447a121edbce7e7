/*
 * Lets browser pages served from this machine read the app's replies, and settles their preflight
 * calls with a 204 before any route handler runs.
 */
import type { FastifyInstance } from 'fastify';

const LOCAL_PAGE = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;
const HEADERS = 'authorization, cache-control, content-type, x-client-operation-id, x-marevo-assistance';

/** Lets the web build call, which comes from another port of this machine. */
export function allowLocalPages(app: FastifyInstance): void {
  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (!origin || !LOCAL_PAGE.test(origin)) return;
    // `date` must be exposed, because `answer` writes the world's own time into it and scripts
    // could not read it otherwise.
    reply.headers({ 'access-control-allow-origin': origin, 'access-control-expose-headers': 'date', vary: 'origin' });
    if (request.method !== 'OPTIONS') return;
    reply.headers({
      'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
      'access-control-allow-headers': HEADERS,
      'access-control-max-age': '600',
    });
    await reply.code(204).send();
  });
}
