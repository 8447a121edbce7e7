import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { shortRequestKey } from '../../../writes/requestKey';
import { useOneAction } from '../../../writes/useOneAction';
import type { HandoverApi, HandoverCandidate, HandoverCardProps } from './handover';
import { partyName } from './handoverLabels';
import { ParcelLine } from './ParcelLine';

interface StartCardProps extends Pick<HandoverCardProps, 'online' | 'guided' | 'onDone' | 'onError'> {
  candidate: HandoverCandidate;
  api: HandoverApi;
}

/** The parcels that one receiver may get: starts the handover of the chosen ones. */
export function StartCard({ candidate, api, online, guided, onDone, onError }: StartCardProps) {
  const { receiver_type: receiverType, receiver_id: receiverId, receiver_name: name, parcels } = candidate;
  const [chosen, setChosen] = useState(() => (guided ? [] : parcels.map(({ leg_id }) => leg_id)));
  /**
   * The last try. The server takes a second one with the same key for the same handover, so other parcels need another
   * key.
   */
  const attempt = useRef<{ key: string; legs: string }>(undefined);
  const { busy, run } = useOneAction();
  const receiver = partyName({ name, type: receiverType });
  const legIds = parcels.map(({ leg_id }) => leg_id).filter((id) => chosen.includes(id));

  const toggle = (id: string) => {
    if (busy) return;
    attempt.current = undefined;
    setChosen(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  };
  const start = () =>
    void run('start', async () => {
      const legs = legIds.join();
      if (attempt.current?.legs !== legs) attempt.current = { key: shortRequestKey('ho-'), legs };
      try {
        await api.start({ receiverType, receiverId, legIds, clientRequestId: attempt.current.key });
      } catch (error) {
        onError(error);
        return;
      }
      attempt.current = undefined;
      if (guided) setChosen([]);
      onDone(`Handover started. Waiting for ${receiver} to accept: custody has not moved yet.`);
    });

  return (
    <Card>
      <Stack gap={4} evenButtons>
        <ThemedText variant="subheading">{`To ${receiver}`}</ThemedText>
        {parcels.map((parcel) => {
          const isChosen = chosen.includes(parcel.leg_id);
          return (
            <Row key={parcel.leg_id} align="flex-start">
              <Button
                size="sm"
                variant="secondary"
                selected={isChosen}
                disabled={busy || (guided && !online)}
                accessibilityLabel={`${parcel.merchant}, ${parcel.leg_reference_code}`}
                testID={`pick-${parcel.leg_id}`}
                onPress={() => toggle(parcel.leg_id)}
              >
                {isChosen ? '☑' : '☐'}
              </Button>
              <View style={styles.parcel}>
                <ParcelLine parcel={parcel} />
              </View>
            </Row>
          );
        })}
        {busy && (
          <ThemedText variant="caption" tone="muted">
            Sending… not recorded until the server confirms.
          </ThemedText>
        )}
        <Button loading={busy} disabled={!online || legIds.length === 0} testID="start-handover" onPress={start}>
          {`Start handover (${legIds.length})`}
        </Button>
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ parcel: { flex: 1 } });
