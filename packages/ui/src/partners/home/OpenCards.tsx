import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { IntoView } from '../../layout/IntoView';
import { isRejected } from '../applicationTables';

interface OpenCardsProps {
  applications: readonly PartnerApplication[];
  /** The card of one. */
  children: (application: PartnerApplication) => ReactNode;
}

/**
 * What is filled in, waits or is approved. An application that joins them comes into view: it was begun, or taken up
 * again, by a tap further down.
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
