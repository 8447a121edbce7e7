import { Stack, ThemedText } from '@marevo/ui';
import type { ReturnPackaging } from '../../../records/orders/returnRecords';

/** How to pack what goes back. */
export const PackagingBlock = ({ p: { instructions = [], required_components = [] } }: { p: ReturnPackaging }) => (
  <Stack gap={1}>
    <ThemedText variant="subheading">How to package it</ThemedText>
    {instructions.map((instruction) => (
      <ThemedText key={instruction}>{`• ${instruction}`}</ThemedText>
    ))}
    {required_components.length > 0 && <ThemedText>{`Include: ${required_components.join(', ')}`}</ThemedText>}
  </Stack>
);
