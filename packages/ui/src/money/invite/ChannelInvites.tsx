import { share } from '@marevo/device';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import type { InviteChannel } from './BdpDashboard';

/** One invitation for each kind of people. */
export function ChannelInvites({ channels, testID }: { channels: InviteChannel[]; testID: string }) {
  return channels.map(({ channel, label, code, link }) => (
    <Stack key={channel} gap={1} testID={`${testID}-channel-${channel}`}>
      <ThemedText variant="subheading">{label}</ThemedText>
      <ThemedText selectable>{`Code: ${code || '-'}`}</ThemedText>
      {link && (
        <>
          <ThemedText variant="bodySmall" tone="muted" selectable>
            {link}
          </ThemedText>
          <Button variant="secondary" accessibilityLabel={`Share, ${label}`} onPress={() => shareLink(link)}>
            Share
          </Button>
        </>
      )}
    </Stack>
  ));
}

function shareLink(link: string): void {
  share.text({ message: `Join Marevo with my invitation: ${link}` }).catch(() => undefined);
}
