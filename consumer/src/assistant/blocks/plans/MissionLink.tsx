/*
 * Names a mission and opens it by its id; the button stays usable in older messages too, as it
 * only navigates.
 */
import { Button, Stack, ThemedText } from '@marevo/ui';
import { textOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';

export const MissionLink = ({ block, ctx }: BlockProps) => (
  <Stack gap={2} testID="block-mission-link">
    <ThemedText variant="subheading">{textOf(block.title)}</ThemedText>
    <Button variant="secondary" onPress={() => ctx.openMission(textOf(block.mission_id))}>
      Open mission
    </Button>
  </Stack>
);
