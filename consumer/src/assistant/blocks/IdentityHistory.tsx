import { ThemedText } from '@marevo/ui';
import type { BlockProps } from './BlockContext';

/** A step of signing in that happened in the conversation. */
export const IdentityHistory = ({ block }: Pick<BlockProps, 'block'>) => (
  <ThemedText variant="bodySmall" tone="muted" testID={`block-${block.type}`}>
    {block.type === 'otp_entry' ? 'A sign-in code was sent.' : 'Asked for your details to continue.'}
  </ThemedText>
);
