import { InlineAlert, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../../navigation/ConsumerScreen';
import { MessageCheckSection } from './MessageCheckSection';
import { PhoneNumberSetting } from './PhoneNumberSetting';
import { PrivacyStatements } from './PrivacyStatements';

/** For the customers themselves: tells real messages from scams, and says who sees what of them. */
export const PrivacySecurity0155 = ({ navigation }: ConsumerScreenProps<'PrivacySecurity'>) => (
  <Screen
    title="Privacy & security"
    subtitle="Check a message, and see who can see your data"
    back={{ label: 'More', onPress: () => navigation.navigate('More') }}
    width="reading"
  >
    <InlineAlert tone="warning" title="Stay safe">
      Never share your Mobile Money PIN, password or codes, not even with Marevo. Never send money to a person or a
      personal number: pay only inside the Marevo app. Check any message here before you act on it.
    </InlineAlert>
    <PhoneNumberSetting />
    <MessageCheckSection />
    <PrivacyStatements />
  </Screen>
);
