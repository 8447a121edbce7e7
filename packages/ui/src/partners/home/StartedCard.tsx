import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { IntoView } from '../../layout/IntoView';
import type { ApplicantHome } from './useApplicantHome';

interface StartedCardProps {
  home: ApplicantHome;
  application: PartnerApplication;
  /** The card of the application. */
  children: ReactNode;
}

/** Brings a new application into view: it stands first, above the choice that was tapped. */
export const StartedCard = ({ home, application, children }: StartedCardProps) => (
  <View>
    {application.applicationId === home.startedId && <IntoView>{null}</IntoView>}
    {children}
  </View>
);
