/*
 * Wraps the shared password and security view in a screen, with More as the place to go when
 * backOr uses its alternative.
 */
import { MarevoPasswordSecurity, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { backOr } from '../navigation/params/shellBack';

export const PasswordSecurity = ({ navigation }: ConsumerScreenProps<'PasswordSecurity'>) => (
  <Screen width="reading">
    <MarevoPasswordSecurity onBack={() => backOr(navigation, () => navigation.navigate('More'))} />
  </Screen>
);
