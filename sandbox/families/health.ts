import type { Family } from '../server/Family';

export const family: Family = {
  base: '/health',
  open: { 'GET /': () => ({ status: 'ok' }) },
};
