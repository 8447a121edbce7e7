import { NotificationPreferences, WhatIKnow } from '@marevo/consumer/parts';
import { Stack } from '@marevo/ui';
import { CustomerSession } from '../../frame/CustomerShop';

/** What a customer decides about alerts, and about what the assistant knows. */
export const Page = () => (
  <CustomerSession assisted={false}>
    <Stack gap={5}>
      <NotificationPreferences />
      <WhatIKnow />
    </Stack>
  </CustomerSession>
);
