/*
 * Stores orders about how later answers are to be lost, delayed, refused or filled differently;
 * nothing is applied here. The twists share one helper and one list, while empty lists and further
 * fields have their own places in the world.
 */
import { answerLeversIn, type Twist } from '../server/answerLevers';
import { emptyListsIn } from '../server/emptyLists';
import type { Call, OpenRoutes } from '../server/Family';
import { record, text } from '../server/fields';
import { furtherFieldsIn } from '../server/furtherFields';

/**
 * The method is stored in capitals, so "post" becomes "POST", and a call without times counts as
 * 1.
 */
function pull({ world, body }: Call, twist: Twist): void {
  answerLeversIn(world).push({
    twist,
    method: text(body.method).toUpperCase(),
    path: text(body.path),
    times: Number(body.times ?? 1),
  });
}

/**
 * Where a route uses void, it drops the result of splice, push or assign and answers with nothing.
 */
export const levers: OpenRoutes = {
  'POST /lose-answer': (call) => pull(call, { does: 'lose' }),
  'POST /no-answer': (call) => pull(call, { does: 'keep silent' }),
  'POST /late-answer': (call) => pull(call, { does: 'wait', ms: Number(call.body.ms ?? 5000) }),
  'POST /refuse': (call) =>
    pull(call, { does: 'refuse', status: Number(call.body.status ?? 503), body: call.body.body }),
  'DELETE /answer-levers': ({ world }) => void answerLeversIn(world).splice(0),
  'POST /write-empty-lists': ({ world, body }) => void Object.assign(emptyListsIn(world), { as: text(body.as) }),
  'POST /fill-records': ({ world, body }) =>
    void furtherFieldsIn(world).push({
      path: text(body.path) || '*',
      where: record(body.where),
      fields: record(body.fields),
    }),
};
