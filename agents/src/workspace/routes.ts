/** The screens of a workspace, with the titles of their headers. */
export const ROUTE_TITLES = {
  home: 'Marevo Agents',
  commerce: 'Customers',
  bdp: 'Invite & Earn',
  money: 'Money',
  ai: 'Marevo AI',
  chat: 'Chats',
  agents: 'My agents',
  coverage: 'My areas',
  account: 'Account',
  security: 'Sign-in & security',
  'apply-agent': 'Become an Agent',
  'apply-master': 'Master Agent',
} as const;

export type AgentRouteKey = keyof typeof ROUTE_TITLES;

/** Where "Back" leads. The assistant goes back to the screen that it was opened from. */
export function backRoute(route: AgentRouteKey, assistantReturn: AgentRouteKey): AgentRouteKey {
  if (route === 'ai') return assistantReturn;
  return ['security', 'apply-agent', 'apply-master'].includes(route) ? 'account' : 'home';
}

/** Whether the assistant's button floats over the screen. */
export const showAgentAssistant = (route: AgentRouteKey) => ['home', 'agents', 'coverage'].includes(route);
