/** The apps that share the platform; each signs a person in as an actor of its own type. */
export const APP_NAMES = {
  CUSTOMER: 'the Marevo app',
  MERCHANT: 'Merchants',
  RIDER: 'Delivery Partners',
  OPERATOR: 'Operations',
  PARTNER_ORG_USER: 'the DUVO Rodidaru app',
  MAREVO_AGENT: 'Marevo Agents',
} as const;

export type AppKey = keyof typeof APP_NAMES;

export interface Actor {
  type: AppKey;
  id: string;
}
