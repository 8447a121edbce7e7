import type { AgentRouteKey } from './routes';
import { backRoute } from './routes';

export interface RouteState {
  route: AgentRouteKey;
  /** The screen that the assistant goes back to. */
  assistantReturn: AgentRouteKey;
  /** The thread that the chat screen opens at once. */
  chatToOpen?: string;
  /** Counts the taps that asked for the screen while it was open already. */
  askedAgain: number;
}

export type RouteMove = { type: 'go'; to: AgentRouteKey } | { type: 'openChat'; thread: string } | { type: 'back' };

export const START: RouteState = { route: 'home', assistantReturn: 'home', askedAgain: 0 };

export function moveRoute(state: RouteState, move: RouteMove): RouteState {
  const { route, assistantReturn, askedAgain } = state;
  if (move.type === 'back') return { ...state, route: backRoute(route, assistantReturn) };
  if (move.type === 'openChat') return { ...state, route: 'chat', chatToOpen: move.thread };
  return {
    route: move.to,
    assistantReturn: move.to === 'ai' ? route : assistantReturn,
    askedAgain: move.to === route ? askedAgain + 1 : 0,
  };
}
