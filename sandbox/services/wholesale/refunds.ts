import type { WholesaleOrder, WholesaleRefund } from '../../records/wholesaleOrder';

/** Whether Marevo has agreed to a refund. */
export const isGranted = ({ status }: WholesaleRefund) => status === 'PROCESSING' || status === 'PAID';

/** The sum of an order's refunds in these states. */
export const refunded = ({ refunds }: WholesaleOrder, ...states: WholesaleRefund['status'][]): number =>
  refunds.filter(({ status }) => states.includes(status)).reduce((sum, { amount }) => sum + amount, 0);

/** Whether a refund is asked for or agreed to, but not paid yet. */
export const isMoving = ({ status }: WholesaleRefund) => status === 'REQUESTED' || status === 'PROCESSING';
