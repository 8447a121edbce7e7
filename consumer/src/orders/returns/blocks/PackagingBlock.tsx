import { Stack, ThemedText } from '@marevo/ui';
import type { ReturnPackaging } from '../../../records/orders/returnRecords';

/** How to pack what goes back. */
export const PackagingBlock = ({ p: { instructions, required_components: components } }: { p: ReturnPackaging }) => (
  <Stack gap={1}>
    <ThemedText variant="subheading">How to package it</ThemedText>
    {instructions?.map((instruction) => (
      <ThemedText key={instruction}>{`• ${instruction}`}</ThemedText>
    ))}
    {components?.length ? <ThemedText>{`Include: ${components.join(', ')}`}</ThemedText> : null}
  </Stack>
);
