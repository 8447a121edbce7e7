import type { OpenRoutes } from '../server/Family';
import { endAssistanceAfter } from '../services/assistance';

export const levers: OpenRoutes = {
  'POST /skip-time': ({ world, body }) => world.skip(Number(body.seconds)),
  'POST /end-context': ({ world, body }) => endAssistanceAfter(world, Number(body.seconds)),
};
