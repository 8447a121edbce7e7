import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { errorMessage } from '../../network/errorMessage';
import { TOKENS } from '../../theme/tokens';
import { useIsMounted } from '../../writes/useIsMounted';
import { useOneAction } from '../../writes/useOneAction';
import type { HumanChatApi } from '../humanChatApi';

interface DeliveryParty {
  /** Such as "RIDER" or "FACILITY". */
  with: string;
  label: string;
  facility?: string;
}

interface ChatWithButtonsProps {
  client: HumanChatApi;
  /** The part of an order that is delivered on its own. */
  fulfillmentGroupId?: string | null;
  options: readonly DeliveryParty[];
  /** Names the delivery to screen readers if there are several. */
  about?: string;
  onOpened: (threadId: string) => void;
}

/** Opens a chat with somebody who takes part in a delivery. */
export function ChatWithButtons({ client, fulfillmentGroupId, options, about, onOpened }: ChatWithButtonsProps) {
  const { running, busy, problem, run } = useOneAction((failure) =>
    errorMessage(failure, 'Chat is not available for this delivery.'),
  );
  const isMounted = useIsMounted();
  const { open: openChat } = client;
  if (!fulfillmentGroupId || !openChat) return null;

  const open = ({ label, with: party, facility }: DeliveryParty) =>
    void run(label, async () => {
      const { thread_id } = await openChat({ fulfillmentGroupId, with: party, facility });
      if (isMounted()) onOpened(thread_id);
    });

  return (
    <View style={styles.block}>
      <View style={styles.buttons}>
        {options.map((option) => (
          <Button
            key={option.label}
            size="sm"
            variant="secondary"
            icon="message"
            about={about}
            loading={running === option.label}
            disabled={busy && running !== option.label}
            onPress={() => open(option)}
          >
            {option.label}
          </Button>
        ))}
      </View>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: TOKENS.space[2] },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
});
