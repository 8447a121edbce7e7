import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { IntoView } from '../../layout/IntoView';
import { isRejected } from '../applicationTables';

interface OpenCardsProps {
  applications: readonly PartnerApplication[];
  /** Draws the card of one application. */
  children: (application: PartnerApplication) => ReactNode;
}

/**
 * The cards of all applications that were not refused. An application that joins them comes into view: the applicant
 * began it, or took it up again, by a tap further down.
 */
export function OpenCards({ applications, children }: OpenCardsProps) {
  const open = applications.filter((one) => !isRejected(one));
  const [first] = useState(() => open.map(({ applicationId }) => applicationId));
  return open.map((application) => (
    <View key={application.applicationId}>
      {!first.includes(application.applicationId) && <IntoView>{null}</IntoView>}
      {children(application)}
    </View>
  ));
}
