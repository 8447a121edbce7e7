import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { FarmCartProvider } from '../farm/cart/FarmCartProvider';
import type { ConsumerRouteParams } from '../navigation/routes';
import { useAuth } from '../session/ConsumerAuthContext';
import { AppStack } from './AppStack';
import { Layout } from './layout/Layout';

interface ConsumerNavigatorProps {
  /** Opens other screens than Home. */
  initialState?: ComponentProps<typeof NavigationContainer>['initialState'];
}

/** The screens of the feature set with everything around them. */
export function ConsumerNavigator({ initialState }: ConsumerNavigatorProps) {
  const { assisted } = useAuth();
  const container = useNavigationContainerRef<ConsumerRouteParams>();
  const [activeRoute, setActiveRoute] = useState<string>();
  const report = () => setActiveRoute(container.getCurrentRoute()?.name);
  return (
    <NavigationContainer
      ref={container}
      initialState={initialState}
      onReady={report}
      onStateChange={report}
      documentTitle={{ enabled: false }}
    >
      <Layout activeRoute={activeRoute}>
        <FarmCartProvider>
          <AppStack assisted={assisted} />
        </FarmCartProvider>
      </Layout>
    </NavigationContainer>
  );
}
