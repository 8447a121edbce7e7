import { cipher, keyValueStore, secureStore } from '@marevo/device';
import { configureOfflineStorage, createNativeOfflineSealer } from '@marevo/ui';
import { signedInAgent } from './bearerToken';

const sealer = createNativeOfflineSealer('marevo.agents.offline_key', secureStore, cipher);

/**
 * Lets the phone keep what belongs to the signed-in agent. There is one offline storage for the whole process and an
 * assisted session sets its own, so this runs at each sign-in and again after each assisted session.
 */
export function startAgentStorage(): void {
  configureOfflineStorage({
    storage: keyValueStore,
    app: 'agents',
    scope: signedInAgent,
    exactAccountScope: true,
    sealer,
  });
}
