import { Screen, ScreenContainer } from '@marevo/ui';
import { PartnerApps } from '../../frame/PartnerApps';

export const bare = true;

/** As `ApplicantHome`, but for visitors, who begin with nothing. */
export const Page = () => (
  <ScreenContainer>
    <Screen title="Becoming a partner" width="reading">
      <PartnerApps situation="nobody yet" forVisitors />
    </Screen>
  </ScreenContainer>
);
