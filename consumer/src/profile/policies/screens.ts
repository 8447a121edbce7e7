import type { ConsumerScreens } from '../../navigation/ConsumerScreen';
import { comingLater } from '../../navigation/comingLater';

export const policyScreens = {
  PrivacySecurity: { load: comingLater },
  TermsPolicies: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
