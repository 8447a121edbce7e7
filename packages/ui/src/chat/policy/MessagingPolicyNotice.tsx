import { StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { TOKENS } from '../../theme/tokens';
import { AppealRefusal, type MessagingAppeal } from './AppealRefusal';
import type { MessagingRefusal } from './messagingRefusal';

interface MessagingPolicyNoticeProps {
  error: MessagingRefusal;
  /** Files the appeal; fails when that did not work. */
  onAppeal: (appeal: MessagingAppeal) => Promise<unknown>;
  testID?: string;
}

/** Tells why a message was refused, and lets the sender object. */
export function MessagingPolicyNotice({
  error,
  onAppeal,
  testID = 'messaging-policy-notice',
}: MessagingPolicyNoticeProps) {
  const { message, incidentId, restrictionId } = error;
  return (
    <View testID={testID} style={styles.notice}>
      <InlineAlert tone="alert">{message}</InlineAlert>
      {(incidentId || restrictionId) && (
        <AppealRefusal
          // An appeal belongs to one refusal: the next one starts anew.
          key={JSON.stringify([incidentId, restrictionId])}
          incidentId={incidentId}
          restrictionId={restrictionId}
          onAppeal={onAppeal}
          testID={testID}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: TOKENS.space[2] } });
