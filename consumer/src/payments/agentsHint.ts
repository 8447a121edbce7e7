import { otherNetworkHint } from '@marevo/ui';

/**
 * What an agent reads above "Pay". On a small phone both texts take two lines, or "Pay" would move once a network is
 * chosen.
 */
export const agentsHint = (method = '', methods: readonly string[]): string =>
  otherNetworkHint(method, methods) ?? 'The customer approves payment on their own mobile money phone.';
