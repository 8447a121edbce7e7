import { ORDER_STATUS_LABEL } from '@marevo/ui';

// The order-state words of all audiences, as this customer's shop uses them.
export { orderStatusTone as orderStateTone } from '@marevo/ui';
export const ORDER_STATE_LABEL = ORDER_STATUS_LABEL.customer;
