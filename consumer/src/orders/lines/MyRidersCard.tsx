/** Whom the customer likes to bring the orders. */
export const MyRidersCard = () => null;
