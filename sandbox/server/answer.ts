import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { takeTwist } from './answerLevers';
import { noteRequest } from './arrivedRequests';
import { Refusal } from './Refusal';
import type { World } from './World';

/** Return it from a handler to answer something else than JSON. */
export class Content {
  constructor(
    readonly type: string,
    readonly data: string | Buffer,
  ) {}
}

/** Written down when the work is done: the records behind it may change before it is sent. */
export interface Answer {
  status: number;
  type: string;
  data: string | Buffer;
}

function json(status: number, body: unknown): Answer {
  return { status, type: 'application/json; charset=utf-8', data: JSON.stringify(body ?? {}) };
}

export function answerFrom(work: () => unknown): Answer {
  try {
    const body = work();
    return body instanceof Content ? { status: 200, type: body.type, data: body.data } : json(200, body);
  } catch (error) {
    if (error instanceof Refusal) return json(error.status, error.body);
    console.error(error);
    return json(500, new Refusal(500, 'The sandbox has a fault; its window shows more.').body);
  }
}

/** Answers a client's call, unless a lever has other plans for it. */
export async function answer(world: World, request: FastifyRequest, reply: FastifyReply, work: () => Answer) {
  const arrived = noteRequest(world, request);
  const twist = takeTwist(world, request.method, request.url);
  if (twist?.does === 'keep silent') return reply.hijack();

  const { status, type, data } = twist?.does === 'refuse' ? json(twist.status, twist.body) : work();
  arrived.status = status;
  if (twist?.does === 'lose') {
    reply.hijack();
    // An unreadable answer, since browsers repeat a call by themselves when its connection just breaks.
    request.raw.socket.end('The answer got lost.\r\n\r\n');
    return reply;
  }
  if (twist?.does === 'wait') await wait(twist.ms, undefined, { ref: false });
  return reply.code(status).type(type).send(data);
}
