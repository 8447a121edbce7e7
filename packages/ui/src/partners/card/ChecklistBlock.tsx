import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ApplicationChecklistItem, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { DoneMark } from './DoneMark';

const OUTSTANDING_SHOWN = 4;
const HELPFUL_SHOWN = 3;

/** What the reviewers need, and how much of it is there. */
export function ChecklistBlock({ application }: { application: PartnerApplication }) {
  const [isOpen, setIsOpen] = useState(false);
  const { checklist, checklistSummary } = application;
  if (!checklist?.length || !checklistSummary) return null;
  const { required, recommended } = checklistSummary;
  const others = required.outstanding.length - OUTSTANDING_SHOWN;
  return (
    <Stack gap={3} testID="application-checklist">
      <Row justify="space-between">
        <ThemedText variant="label" style={styles.words}>
          What Marevo needs ({required.satisfied} of {required.total} done)
        </ThemedText>
        <Button size="sm" variant="secondary" expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
          {isOpen ? 'Hide' : 'Show'}
        </Button>
      </Row>
      <ThemedText>
        {required.outstanding.length === 0
          ? 'Everything Marevo needs is here. Anything else below is optional.'
          : `Still needed: ${required.outstanding.slice(0, OUTSTANDING_SHOWN).join('; ')}${others > 0 ? ` and ${others} more` : ''}`}
      </ThemedText>
      {recommended.missing.length > 0 && (
        <ThemedText tone="muted">
          Optional, and it helps: {recommended.missing.slice(0, HELPFUL_SHOWN).join('; ')}. You can add these later -
          they never stop your application.
        </ThemedText>
      )}
      {isOpen && checklist.map((item) => <ChecklistItem key={`${item.key} ${item.entryKey}`} item={item} />)}
    </Stack>
  );
}

const WORDS = new Map([
  ['REQUIRED', 'Needed'],
  ['RECOMMENDED', 'Helpful'],
]);

function ChecklistItem({ item }: { item: ApplicationChecklistItem }) {
  const { entryLabel, title, classification, explanation, status, provided, reviewNote } = item;
  const isDone = provided || status === 'REVIEWED_SATISFACTORY' || status === 'NOT_APPLICABLE';
  return (
    <Stack gap={2}>
      <Row align="flex-start">
        <DoneMark isDone={isDone} />
        <View style={styles.words}>
          <ThemedText>
            {entryLabel ? `${entryLabel}: ` : ''}
            {title} - {WORDS.get(classification) ?? 'If it applies'}
          </ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            {explanation}
          </ThemedText>
        </View>
      </Row>
      {status === 'NEEDS_CLARIFICATION' && reviewNote && (
        <InlineAlert tone="alert">Marevo asked: {reviewNote}</InlineAlert>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
