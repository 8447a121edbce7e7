import type { WholesaleOrder, WholesaleRefund } from '../../records/wholesaleOrder';

/** Marevo has agreed to it. */
export const isGranted = ({ status }: WholesaleRefund) => status === 'PROCESSING' || status === 'PAID';

/** How much of an order's money goes back in these states. */
export const refunded = ({ refunds }: WholesaleOrder, ...states: WholesaleRefund['status'][]): number =>
  refunds.filter(({ status }) => states.includes(status)).reduce((sum, { amount }) => sum + amount, 0);

/** It is asked for or agreed to, and not there yet. */
export const isMoving = ({ status }: WholesaleRefund) => status === 'REQUESTED' || status === 'PROCESSING';
