/*
 * Puts the wholesale stack into a navigation container that starts from an optional saved state
 * and leaves the document title alone, with nothing drawn about the connection.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { WholesaleStack } from './WholesaleStack';

interface WholesaleNavigationProps {
  /** Opens other screens than the buying home. */
  initialState?: ComponentProps<typeof NavigationContainer>['initialState'];
}

export const WholesaleNavigation = ({ initialState }: WholesaleNavigationProps) => (
  <NavigationContainer initialState={initialState} documentTitle={{ enabled: false }}>
    <WholesaleStack />
  </NavigationContainer>
);
