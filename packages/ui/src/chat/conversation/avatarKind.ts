import type { IconName } from '../../controls/icons/iconNames';

export type AvatarKind = 'person' | 'customer' | 'assistant' | 'merchant' | 'support' | 'rider' | 'pudo';

/** What stands in an avatar without a picture. People have their initials instead. */
export const AVATAR_KIND_ICON: Record<AvatarKind, IconName | undefined> = {
  person: undefined,
  customer: undefined,
  assistant: 'assistant',
  merchant: 'store',
  support: 'headset',
  rider: 'bike',
  pudo: 'warehouse',
};
