/*
 * Builds the HTTP app through which many worlds are served side by side. The world's prefix is cut
 * off before routing, so each route is registered once, and handlers recover the world from the
 * original URL. A family's call then runs through `answer`, which applies levers, and
 * `answerFrom`, which turns a result or a refusal into content. Calls to levers and to the list of
 * worlds skip both, so no lever can meet them and the request log leaves them out. What is thrown
 * outside of `answerFrom` ends in the error handler.
 */
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { idOf } from '../records/idOf';
import { othersAct } from '../services/othersAct';
import { answer, answerFrom } from './answer';
import { allowLocalPages } from './cors';
import type { Call, Family, OpenRoutes } from './Family';
import { record, text } from './fields';
import { Refusal } from './Refusal';
import { oncePerKey } from './requestKeys';
import { signedIn } from './signedIn';
import type { World } from './World';
import { DEMO, type Worlds } from './Worlds';

/**
 * The id ends at the next `/` or `?`: `/worlds/ab12/health?x=1` names the world `ab12` and leaves
 * `/health?x=1` for routing.
 */
const PREFIX = /^\/worlds\/([^/?]+)/;
/** The id of the world in the paths of clients and of levers; empty if the call opens a world. */
const WORLD = /^(?:\/sandbox)?\/worlds\/?([^/?]*)/;
const PHOTOS_FIT = 64 * 1024 * 1024;

/** People who open a page or call a path by hand may name an order by its number: "order-00104231" is MRV-104231. */
const withOrderIds = (text: string) => text.replace(/\border-00(\d{6})\b/g, (_, number) => idOf(`MRV-${number}`));

/** The prefix "/worlds/ID" leads into a world; a path without it belongs to the demo world. */
function worldOf(worlds: Worlds, request: FastifyRequest): World {
  // It has to read `originalUrl`, as `url` has already lost the prefix. An unknown id throws a 404
  // refusal.
  return worlds.find(PREFIX.exec(request.originalUrl)?.[1] ?? DEMO);
}

/**
 * `address` keeps the prefix of every world but the demo one, so a link built from it leads back
 * into the same world.
 */
function callOf(world: World, request: FastifyRequest): Call {
  return {
    world,
    address: `${request.protocol}://${request.host}${world.id === DEMO ? '' : `/worlds/${world.id}`}`,
    params: request.params as Call['params'],
    query: request.query as Call['query'],
    headers: request.headers,
    body: record(request.body),
  };
}

function splitRoute(route: string): { method: string; url: string } {
  const [method = '', url = ''] = route.split(' ');
  return { method, url };
}

function addFamily(app: FastifyInstance, worlds: Worlds, { base, open = {}, signedIn: guarded = {} }: Family): void {
  const add = (route: string, work: (world: World, request: FastifyRequest) => unknown) => {
    const { method, url } = splitRoute(route);
    // A route `GET /` below a base stands for the base itself, without a slash at its end.
    app.route({
      method,
      url: (base + url).replace(/\/$/, ''),
      handler: (request, reply) => {
        const world = worldOf(worlds, request);
        // The work is handed over as a function, because a lever may decide that it must not run
        // at all.
        return answer(world, request, reply, () => answerFrom(request.url, () => work(world, request)));
      },
    });
  };
  for (const [route, work] of Object.entries(open)) {
    add(route, (world, request) => oncePerKey({ world, request, caller: '' }, () => work(callOf(world, request))));
  }
  for (const [route, work] of Object.entries(guarded)) {
    add(route, (world, request) => {
      // The sign-in is checked before the request key. Otherwise a repeat with an expired token
      // would still get the stored answer.
      const who = signedIn(world, request);
      // Keys count per account, not per session, so a repeat after a new sign-in is recognised.
      // During assistance they count for the customer who is helped.
      const caller = who.assistance?.customer_id ?? who.account.id;
      return oncePerKey({ world, request, caller }, () => work(callOf(world, request), who));
    });
  }
}

function addLevers(app: FastifyInstance, worlds: Worlds, levers: OpenRoutes): void {
  for (const [route, pull] of Object.entries(levers)) {
    const { method, url } = splitRoute(route);
    app.route<{ Params: { world: string } }>({
      method,
      url: `/sandbox/worlds/:world${url}`,
      handler: async (request) => pull(callOf(worlds.find(request.params.world), request)) ?? {},
    });
  }
}

function addWorlds(app: FastifyInstance, worlds: Worlds): void {
  app.post('/sandbox/worlds', async (request) => {
    const world = worlds.open(text(record(request.body).situation));
    return { id: world.id, url: callOf(world, request).address };
  });
  app.delete<{ Params: { world: string } }>('/sandbox/worlds/:world', async (request) => {
    worlds.close(request.params.world);
    return {};
  });
}

interface Parts {
  worlds: Worlds;
  families: Family[];
  levers: OpenRoutes[];
}

export function createServer({ worlds, families, levers }: Parts): FastifyInstance {
  const app = fastify({
    bodyLimit: PHOTOS_FIT,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    // Exactly one slash is put in front again, so `/worlds/ab12?x=1` becomes `/?x=1` and still is
    // a valid path.
    rewriteUrl: (request) => withOrderIds(`/${(request.url ?? '').replace(PREFIX, '').replace(/^\//, '')}`),
  });
  allowLocalPages(app);

  // Clients name the JSON type also on calls without a body.
  const parseJson = app.getDefaultJsonParser('error', 'error');
  // An empty body becomes `undefined`, which `record` later turns into an empty record; the JSON
  // parser would refuse it. Order numbers are replaced in the raw text, so they are found at any
  // depth.
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (body === '') done(null, undefined);
    else void parseJson(request, withOrderIds(body as string), done);
  });

  // Web pages for people send their forms like this.
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
    done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );

  // People act by themselves only in the demo world: the worlds of tests stand still.
  const allLevers: OpenRoutes = Object.assign({}, ...levers);
  app.addHook('preHandler', async ({ originalUrl }) => {
    // A plain path such as `/health` doesn't match and falls back to the demo world. `POST
    // /sandbox/worlds` matches with an empty id, which `??` keeps, so opening a world sets nobody
    // in motion.
    if ((WORLD.exec(originalUrl)?.[1] ?? DEMO) === DEMO) othersAct(worlds.find(DEMO), allLevers);
  });

  addWorlds(app, worlds);
  for (const one of levers) addLevers(app, worlds, one);
  for (const family of families) addFamily(app, worlds, family);

  // Unknown paths go through `answer` as well, so they appear in the request log and levers can
  // meet them.
  app.setNotFoundHandler((request, reply) =>
    answer(worldOf(worlds, request), request, reply, () =>
      answerFrom(request.url, () => {
        throw new Refusal(404, `Nothing answers ${request.method} ${request.url}.`);
      }),
    ),
  );
  // Errors of the framework, such as a body that can't be parsed, bring their own status; anything
  // without one counts as 500.
  app.setErrorHandler((error: Error & { statusCode?: number }, request, reply) => {
    const refusal = error instanceof Refusal ? error : new Refusal(error.statusCode ?? 500, error.message);
    return reply.code(refusal.status).send(refusal.bodyAt(request.url));
  });
  return app;
}
