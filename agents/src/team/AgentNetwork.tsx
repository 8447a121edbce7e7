/*
 * Shows the agents of one business page by page, shares an invitation and opens chats. The cursor
 * selects the page that the query loads. Invitations and chats go through the same useAgentAction,
 * so only one of them runs at a time, and a failure carries the name of its action, "invite" or an
 * agent's id, which ties the message to its place.
 */
import { settings, share } from '@marevo/device';
import { Button, QueryState, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';
import { NetworkAgentCard } from './NetworkAgentCard';
import { agentNetworkQuery, openAgentChat } from './teamCalls';

interface AgentNetworkProps {
  businessId: string;
  /**
   * Receives the thread's id from the server's answer, not the agent's id.
   */
  onChat: (thread: string) => void;
}

const INVITATION = `Become a Marevo Agent. Sign in and request approval: ${settings.agentsAddress}`;

/** Whatever the cause of a failure, the agent reads these words. */
const say = (text: string) => () => Promise.reject(new Error(text));

/** The agents who work for a business. */
export function AgentNetwork({ businessId, onChat }: AgentNetworkProps) {
  // Undefined stands for the first page. Earlier cursors are not kept, so the way back from the
  // third page leads to the first, not to the second.
  const [cursor, setCursor] = useState<string>();
  const { failure, act, buttonState } = useAgentAction();
  const page = useQuery(agentNetworkQuery(businessId, cursor));

  const invite = () => share.text({ message: INVITATION }).catch(say('Could not share. Try again.'));
  // Returns a function, not a promise, so that the request goes out only when `act` runs it. A
  // promise made here would already have sent the POST.
  const chat = (agentId: string) => () =>
    openAgentChat(businessId, agentId).catch(say('Could not open chat. Refresh and try again.'));

  return (
    <Stack>
      <QueryState query={page}>
        {({ counts, agents, next }) => (
          <>
            <Stack gap={1}>
              <ThemedText variant="title">My agents</ThemedText>
              <ThemedText tone="muted">{`${counts.active} active · ${counts.suspended} suspended`}</ThemedText>
            </Stack>
            <Button variant="secondary" block icon="users" onPress={() => act('invite', invite, () => undefined)}>
              Invite someone to become an Agent
            </Button>
            <FailureOf action="invite" failure={failure} />
            <ThemedText tone="muted">Marevo approves new Agents and assigns them to your business.</ThemedText>
            {agents.length === 0 && <ThemedText>No Agents are assigned to your business.</ThemedText>}
            {agents.map((agent) => {
              // The agent's id doubles as the name of the action: the tapped card's button spins
              // while those of the other cards are disabled.
              const { loading, disabled } = buttonState(agent.id);
              return (
                <NetworkAgentCard
                  key={agent.id}
                  agent={agent}
                  loading={loading}
                  disabled={disabled || page.isFetching}
                  failure={failure}
                  onChat={() => act(agent.id, chat(agent.id), onChat)}
                />
              );
            })}
            {next && (
              <Button variant="secondary" block onPress={() => setCursor(next)}>
                Next page
              </Button>
            )}
          </>
        )}
      </QueryState>
      {cursor && (
        <Button variant="secondary" block onPress={() => setCursor(undefined)}>
          First page
        </Button>
      )}
    </Stack>
  );
}
