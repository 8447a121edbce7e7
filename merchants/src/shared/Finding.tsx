import { Row, Spinner, ThemedText } from '@marevo/ui';

/** Says what is being looked for. */
export const Finding = ({ text }: { text: string }) => (
  <Row gap={2}>
    <Spinner label={text} />
    <ThemedText tone="muted">{text}</ThemedText>
  </Row>
);
