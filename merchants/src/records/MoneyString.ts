/** An amount in UGX as the server writes it, such as "12500.00". */
export type MoneyString = string;
