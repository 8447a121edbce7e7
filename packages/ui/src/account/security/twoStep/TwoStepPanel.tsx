import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { TOKENS } from '../../../theme/tokens';
import { CodeEntry } from '../../authScreen/CodeEntry';
import type { SecurityChannel } from '../../securityOverview';
import { channelLook } from '../channelLook';
import { NoticeAlert } from '../parts/NoticeAlert';
import { PanelBox } from '../parts/PanelBox';
import { useSecurityScreen } from '../securityScreen';
import type { useCodeForm } from '../useCodeForm';

export function TwoStepPanel({ form, dispatch, sendCode, codeEntry }: ReturnType<typeof useCodeForm>) {
  const { settings, busy, buttonState } = useSecurityScreen();
  const { availableChannels } = settings.twoStep;
  const channel = availableChannels.includes(form.value) ? form.value : availableChannels[0];
  return (
    <PanelBox testID="two-step-panel">
      <ThemedText variant="bodySmall" tone="muted">
        With two-step verification on, signing in with your Google account also needs a 6-digit code we send to the
        contact you choose.
      </ThemedText>
      {channel === undefined ? (
        <InlineAlert>Verify your email address first.</InlineAlert>
      ) : (
        <>
          <ChannelChoice
            channels={availableChannels}
            chosen={channel}
            disabled={busy}
            onChoose={(value) => dispatch({ type: 'changed', value })}
          />
          {form.sent?.to === channel ? (
            <CodeEntry
              {...codeEntry}
              testID="two-step"
              label="Enter the code to turn it on"
              sentMessage={form.sent.isInDoubt ? undefined : `Code sent by ${channelLook(channel).name}`}
            />
          ) : (
            <Button
              testID="two-step-send"
              variant="secondary"
              onPress={() => sendCode(channel)}
              {...buttonState('two-step')}
            >{`Send a test code by ${channelLook(channel).name}`}</Button>
          )}
        </>
      )}
      <NoticeAlert notice={form.notice} />
    </PanelBox>
  );
}

interface ChannelChoiceProps {
  channels: SecurityChannel[];
  chosen: SecurityChannel;
  disabled: boolean;
  onChoose: (channel: SecurityChannel) => void;
}

function ChannelChoice({ channels, chosen, disabled, onChoose }: ChannelChoiceProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Send codes by" style={styles.channels}>
      {channels.map((channel) => {
        const { name, icon } = channelLook(channel);
        const label = `Send codes by ${name}`;
        return (
          <Button
            key={channel}
            testID={`two-step-channel-${channel}`}
            variant="secondary"
            size="sm"
            icon={channel === chosen ? 'check' : icon}
            accessibilityLabel={channel === chosen ? `${label}, chosen` : label}
            disabled={disabled}
            onPress={() => onChoose(channel)}
          >
            {label}
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ channels: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] } });
