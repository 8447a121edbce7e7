import { OfflineBanner, useSafeInsets } from '@marevo/ui';
import { NavigationContainer } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { WholesaleStack } from './WholesaleStack';

interface WholesaleNavigatorProps {
  /** The screens that are open at the start, if not the buying home. */
  initialState?: ComponentProps<typeof NavigationContainer>['initialState'];
}

/** The screens of the feature set, with notices about the connection below them. */
export const WholesaleNavigator = ({ initialState }: WholesaleNavigatorProps) => (
  <>
    <NavigationContainer initialState={initialState} documentTitle={{ enabled: false }}>
      <WholesaleStack />
    </NavigationContainer>
    <OfflineBanner below={useSafeInsets().bottom} />
  </>
);
