import { Badge, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { SupportConversationRecord } from '../../api/calls/support';
import { caseStatusText, caseStatusTone } from '../../texts/supportTexts';

type SupportCase = NonNullable<SupportConversationRecord['case']>;

/** What becomes of the case that the conversation has led to. */
export function SupportCaseStrip({ status, person_handling, next_step }: SupportCase) {
  const { surface, border } = useTheme();
  return (
    <View style={[styles.strip, { backgroundColor: surface, borderBottomColor: border }]}>
      <Badge tone={caseStatusTone(status)}>{caseStatusText(status)}</Badge>
      {person_handling && <ThemedText variant="bodySmall">A person from support is handling this.</ThemedText>}
      {next_step !== '' && (
        <ThemedText variant="bodySmall" tone="muted">
          {next_step}
        </ThemedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    alignItems: 'flex-start',
    gap: TOKENS.space[1],
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[4],
    borderBottomWidth: 1,
  },
});
