import { OfflineBanner, useSafeInsets } from '@marevo/ui';
import { NavigationContainer } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { WholesaleStack } from './WholesaleStack';

interface WholesaleNavigatorProps {
  /** Opens other screens than the buying home. */
  initialState?: ComponentProps<typeof NavigationContainer>['initialState'];
}

/** The screens of the feature set, with what there is to say of the connection below them. */
export const WholesaleNavigator = ({ initialState }: WholesaleNavigatorProps) => (
  <>
    <NavigationContainer initialState={initialState} documentTitle={{ enabled: false }}>
      <WholesaleStack />
    </NavigationContainer>
    <OfflineBanner below={useSafeInsets().bottom} />
  </>
);
