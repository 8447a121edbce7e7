import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { takeTwist } from './answerLevers';
import { noteRequest } from './arrivedRequests';
import { withoutEmptyLists } from './emptyLists';
import { withFurtherFields } from './furtherFields';
import { Refusal } from './Refusal';
import type { World } from './World';

/** Return it from a handler to answer something else than JSON. */
export class Content {
  constructor(
    readonly type: string,
    readonly data: string | Buffer,
  ) {}
}

/** An answer is written down when the work is done: the records behind it may change before it is sent. */
export function written(body: unknown): Content {
  return body instanceof Content ? body : new Content('application/json; charset=utf-8', JSON.stringify(body ?? {}));
}

/** A mere text stands for the page of a gateway, which answers before the call has reached any server of Marevo. */
const refused = (body: unknown) => (typeof body === 'string' ? new Content('text/html', body) : written(body));

interface Answer {
  status: number;
  content: Content;
}

export function answerFrom(path: string, work: () => unknown): Answer {
  try {
    return { status: 200, content: written(work()) };
  } catch (error) {
    if (error instanceof Refusal) return { status: error.status, content: written(error.bodyAt(path)) };
    console.error(error);
    const fault = new Refusal(500, 'The sandbox has a fault; its window shows more.');
    return { status: fault.status, content: written(fault.bodyAt(path)) };
  }
}

/** Answers a client's call, unless a lever has other plans for it. */
export async function answer(world: World, request: FastifyRequest, reply: FastifyReply, work: () => Answer) {
  const arrived = noteRequest(world, request);
  const twist = takeTwist(world, request.method, request.url);
  if (twist?.does === 'keep silent') return reply.hijack();

  const { status, content } =
    twist?.does === 'refuse' ? { status: twist.status, content: refused(twist.body) } : work();
  arrived.status = status;
  if (twist?.does === 'lose') {
    reply.hijack();
    // Sends an unreadable answer. If the connection just broke, browsers would repeat the call by themselves.
    request.raw.socket.end('The answer got lost.\r\n\r\n');
    return reply;
  }
  if (twist?.does === 'wait') await wait(twist.ms, undefined, { ref: false });
  // The app takes its time from this header.
  reply.header('date', new Date(world.now()).toUTCString());
  const isJson = typeof content.data === 'string' && content.type.startsWith('application/json');
  const filled = () => withFurtherFields(world, request.url, String(content.data));
  const data = isJson ? withoutEmptyLists(world, filled()) : content.data;
  return reply.code(status).type(content.type).send(data);
}
