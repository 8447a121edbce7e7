import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { endAssistanceAfter } from '../services/assistance';

/** Refuses what is no number: with such a clock, every later call of this world would fail. */
function secondsIn({ body }: Call): number {
  const seconds = Number(body.seconds);
  if (Number.isNaN(seconds)) throw new Refusal(400, 'Say how many "seconds".');
  return seconds;
}

export const levers: OpenRoutes = {
  'POST /skip-time': (call) => call.world.skip(secondsIn(call)),
  'POST /end-context': (call) => endAssistanceAfter(call.world, secondsIn(call)),
};
