import { AnswerAlert, Button, Card, Stack, ThemedText } from '@marevo/ui';
import { SellingTermsText } from './SellingTermsText';
import type { SellingTermsWork } from './useSellingTerms';

/** Newer terms, which a seller has to accept before the next listing. */
export const AcceptTerms = ({ terms }: { terms: SellingTermsWork }) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="heading">Selling terms need your approval</ThemedText>
      <SellingTermsText work={terms} />
      {terms.current && (
        <Button loading={terms.accepting} disabled={!terms.canAccept} onPress={terms.accept}>
          Accept selling terms
        </Button>
      )}
      {terms.failure && <AnswerAlert tone="alert">{terms.failure}</AnswerAlert>}
    </Stack>
  </Card>
);
