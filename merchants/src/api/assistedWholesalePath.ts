const MERCHANT_PREFIX = '/merchants/wholesale';
const AGENT_PREFIX = '/agents/wholesale-discovery';

/** What an agent may do for a business, by method: the route after the prefix, without its query. */
const OPEN_ROUTES = new Map([
  [
    'GET',
    /^\/(?:wholesalers(?:\/categories|\/offers\/[A-Za-z0-9_-]+|\/[A-Za-z0-9_-]+\/catalogue)?|sectors\/offers|compare|delivery-locations|pudo-stations|relationships\/mine|payment-methods\/available|shopping-lists|claims|purchase-orders(?:\/[A-Za-z0-9_-]+(?:\/quote|\/reorder-preview|\/receiving|\/reconciliation)?)?)$/,
  ],
  [
    'POST',
    /^\/(?:delivery-locations(?:\/[A-Za-z0-9_-]+\/archive)?|shopping-lists(?:\/[A-Za-z0-9_-]+\/order)?|purchase-orders(?:\/[A-Za-z0-9_-]+\/(?:submit|cancel|reorder|pay|payment-status|delivery-pin|claims|receipts(?:\/close)?))?|claims\/[A-Za-z0-9_-]+\/(?:escalate|withdraw))$/,
  ],
  ['PATCH', /^\/(?:shopping-lists|purchase-orders)\/[A-Za-z0-9_-]+$/],
  ['PUT', /^\/shopping-lists\/[A-Za-z0-9_-]+\/items$/],
  ['DELETE', /^\/shopping-lists\/[A-Za-z0-9_-]+(?:\/items\/[A-Za-z0-9_-]+)?$/],
]);

/** The path under which the server takes this call from an agent; null when agents may not make it. */
export function assistedWholesalePath(method: string, path: string): string | null {
  if (/[#\\]/.test(path)) return null;
  if (method === 'GET' && path === '/catalogue/tree?channel=B2B') return path;
  if (method === 'GET' && path === '/merchants/me') return `${AGENT_PREFIX}/me`;
  if (!path.startsWith(MERCHANT_PREFIX)) return null;
  const rest = path.slice(MERCHANT_PREFIX.length);
  const [route = ''] = rest.split('?', 1);
  return OPEN_ROUTES.get(method)?.test(route) ? AGENT_PREFIX + rest : null;
}
