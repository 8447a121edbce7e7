import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import { useNetworkStatus } from '../../../network/useNetworkStatus';
import { TOKENS } from '../../../theme/tokens';
import type { ChatInboxProps } from '../chatInboxProps';
import type { ChatStart } from './useChatStart';

interface StartButtonsProps {
  inbox: ChatInboxProps;
  start: ChatStart;
  /** Nothing else on the screen leads to Marevo AI. */
  offersAssistant: boolean;
}

/** Starts a chat with somebody who need not be in the list. */
export function StartButtons({ inbox, start, offersAssistant }: StartButtonsProps) {
  const { online } = useNetworkStatus();
  const { assistant, restaurant, directStart, commerceShortcuts } = inbox;
  const disabled = !online || start.running !== undefined;
  const supportLabel = directStart ? 'Chat with Support' : 'Marevo Support';
  const officerLabel = directStart ? 'Chat with Partner Officer' : 'Partner Officer';
  return (
    <>
      {assistant && offersAssistant && (
        <Button block icon="assistant" onPress={assistant.onNew}>
          Chat with Marevo AI
        </Button>
      )}
      {(start.startSupport || start.openOfficer) && (
        <View style={styles.people}>
          {start.startSupport && (
            <Button
              variant="secondary"
              icon="headset"
              disabled={disabled}
              onPress={() => start.ask(true)}
              style={styles.button}
            >
              {restaurant ? 'Talk to Marevo' : supportLabel}
            </Button>
          )}
          {start.openOfficer && (
            <Button
              variant="secondary"
              icon="users"
              disabled={disabled}
              loading={start.running === 'officer'}
              onPress={start.openOfficer}
              style={styles.button}
            >
              {restaurant ? 'Local Marevo team' : officerLabel}
            </Button>
          )}
        </View>
      )}
      {commerceShortcuts}
      {start.error && !start.asking && <AnswerAlert tone="alert">{start.error}</AnswerAlert>}
    </>
  );
}

const styles = StyleSheet.create({
  people: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
  button: { flexGrow: 1 },
});
