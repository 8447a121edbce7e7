import { shortNetworkName } from '@marevo/ui';

/**
 * What an agent reads above "Pay". The network of the customer's number is listed first, and a request to another one
 * may reach nobody. On a small phone both texts take two lines, or "Pay" would move once a network is chosen.
 */
export const agentsHint = (method = '', methods: readonly string[]): string =>
  methods.indexOf(method) > 0
    ? `Ask the customer first whether their number is with ${shortNetworkName(method)}.`
    : 'The customer approves payment on their own mobile money phone.';
