import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { TextLink } from './TextLink';

interface InlineLinkRowProps {
  prompt: string;
  link: string;
  onPress: () => void;
  testID?: string;
}

/** A question with a link as its answer, such as "Already have an account? Sign in". */
export function InlineLinkRow({ prompt, link, onPress, testID }: InlineLinkRowProps) {
  return (
    <Row wrap gap={1} justify="center">
      <ThemedText variant="bodySmall">{prompt}</ThemedText>
      <TextLink onPress={onPress} testID={testID}>
        {link}
      </TextLink>
    </Row>
  );
}
