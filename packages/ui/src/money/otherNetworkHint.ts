import { isMobileNetwork, shortNetworkName } from './mobileNetworks';

/**
 * For an agent who asks a customer to pay. The network of the customer's number is listed first, and a request to another
 * one may reach nobody.
 */
export const otherNetworkHint = (method: string, methods: readonly string[]): string | undefined =>
  isMobileNetwork(method) && methods.indexOf(method) > 0
    ? `Ask the customer first whether their number is with ${shortNetworkName(method)}.`
    : undefined;
