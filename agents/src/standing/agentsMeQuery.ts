/*
 * Reads the agent's standing from the server under one cache key, again every 15 seconds while in
 * use.
 */
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import type { AgentMe } from './AgentMe';

const POLL_MS = 15_000;

export const agentsMeQuery = queryOptions({
  queryKey: ['agents-me'],
  queryFn: () => request<AgentMe>('/agents/me'),
  refetchInterval: POLL_MS,
});
