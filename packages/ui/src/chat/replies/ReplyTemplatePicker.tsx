import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { TOKENS } from '../../theme/tokens';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatThread } from '../humanChatThread';
import { ReplyChoice } from './ReplyChoice';
import { ReplyPanel } from './ReplyPanel';

interface ReplyTemplatePickerProps {
  api: HumanChatApi;
  thread: HumanChatThread;
  /** Takes the text of a reply. If it returns false, the list stays open. */
  onPick: (text: string) => unknown;
  simple?: boolean;
}

const IN_ROW = 3;

/** Prepared replies above the composer. */
export function ReplyTemplatePicker({ api, thread, onPick, simple = false }: ReplyTemplatePickerProps) {
  const [expanded, setExpanded] = useState(false);
  const quick = (simple && api.quickReplies?.(thread)) || [];
  const pick = (text: string) => {
    if (onPick(text) !== false) setExpanded(false);
  };
  return (
    <View style={styles.picker}>
      {quick.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.row}
          contentContainerStyle={styles.choices}
        >
          {quick.slice(0, IN_ROW).map((reply) => (
            <ReplyChoice key={reply.id} reply={reply} onPick={pick} />
          ))}
        </ScrollView>
      )}
      <Button
        size="sm"
        variant="secondary"
        trailingIcon={expanded ? 'chevron-down' : 'chevron-up'}
        accessibilityLabel={expanded ? 'Hide saved replies' : 'Show saved replies'}
        onPress={() => setExpanded(!expanded)}
      >
        {expanded ? 'Hide replies' : simple ? 'More replies' : 'Saved replies'}
      </Button>
      {expanded && (
        <ReplyPanel
          api={api}
          thread={thread}
          simple={simple}
          quick={quick}
          furtherQuick={quick.slice(IN_ROW)}
          onPick={pick}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: TOKENS.space[2] },
  row: { flexGrow: 0 },
  choices: { alignItems: 'center', gap: TOKENS.space[2] },
});
