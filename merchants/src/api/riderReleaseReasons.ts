/** Why a shop lets go of the delivery partner who was to carry an order. */
export const RIDER_RELEASE_REASONS = [
  { value: 'ORDER_NOT_READY', label: 'Order not ready yet' },
  { value: 'RIDER_DID_NOT_ARRIVE', label: 'Delivery Partner did not arrive' },
  { value: 'RIDER_CONDUCT', label: 'Delivery Partner conduct' },
  { value: 'WRONG_VEHICLE_FOR_LOAD', label: 'Wrong vehicle for the load' },
  { value: 'OTHER', label: 'Other (say why)' },
] as const;
