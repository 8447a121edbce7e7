import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { endAssistanceAfter } from '../services/assistance';

/** Any other clock would answer every later call of this world with a fault. */
function secondsIn({ body }: Call): number {
  const seconds = Number(body.seconds);
  if (Number.isNaN(seconds)) throw new Refusal(400, 'Say how many "seconds".');
  return seconds;
}

export const levers: OpenRoutes = {
  'POST /skip-time': (call) => call.world.skip(secondsIn(call)),
  'POST /end-context': (call) => endAssistanceAfter(call.world, secondsIn(call)),
};
