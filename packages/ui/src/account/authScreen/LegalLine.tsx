import { links, settings } from '@marevo/device';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { TextLink } from './TextLink';

export const TERMS_URL = `https://${settings.webHost}/terms`;
export const PRIVACY_URL = `https://${settings.webHost}/privacy`;

export function LegalLine() {
  return (
    <Row wrap gap={1} justify="center">
      <ThemedText variant="bodySmall" tone="muted">
        By continuing, you agree to our
      </ThemedText>
      <TextLink variant="bodySmall" testID="link-terms" onPress={() => void links.open(TERMS_URL)}>
        Terms
      </TextLink>
      <ThemedText variant="bodySmall" tone="muted">
        and
      </ThemedText>
      <TextLink variant="bodySmall" testID="link-privacy" onPress={() => void links.open(PRIVACY_URL)}>
        Privacy Policy
      </TextLink>
    </Row>
  );
}
