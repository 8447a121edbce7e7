/*
 * Draws one agent of the network, with a chat button only if the agent is active. It keeps no
 * state: the list tells it whether the button spins or waits, and passes in the latest failure.
 */
import { Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { FailureOf } from '../shared/FailureOf';
import type { ActionFailure } from '../shared/useAgentAction';
import type { NetworkAgent } from './teamCalls';

interface NetworkAgentCardProps {
  agent: NetworkAgent;
  loading: boolean;
  disabled: boolean;
  failure?: ActionFailure;
  onChat: () => void;
}

export function NetworkAgentCard({ agent, failure, onChat, ...button }: NetworkAgentCardProps) {
  const { name, ward, status } = agent;
  // A status without words of its own is shown in lower case: "SUSPENDED" reads "suspended".
  const standing = status === 'REVOKED' ? 'Access removed' : status.toLowerCase();
  return (
    <Card padding="sm">
      <Stack gap={2}>
        <Row wrap justify="space-between">
          <View style={styles.who}>
            <ThemedText variant="subheading">{name}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">{`${ward.name} · ${standing}`}</ThemedText>
          </View>
          {status === 'ACTIVE' && (
            <Button variant="secondary" size="sm" icon="message" onPress={onChat} {...button}>
              {`Chat with ${name}`}
            </Button>
          )}
        </Row>
        <FailureOf action={agent.id} failure={failure} />
      </Stack>
    </Card>
  );
}

/**
 * The text starts from a width of 160 and grows; where the button no longer fits beside it, the
 * row wraps.
 */
const styles = StyleSheet.create({ who: { flexGrow: 1, flexBasis: 160, maxWidth: '100%' } });
