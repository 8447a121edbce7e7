import { queryOptions, useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatThread } from '../humanChatThread';
import { ReplyChoice } from './ReplyChoice';
import { replyGroups } from './replyGroups';
import type { ReplyTemplate } from './replyTemplate';

interface ReplyPanelProps {
  api: HumanChatApi;
  thread: HumanChatThread;
  simple: boolean;
  quick: ReplyTemplate[];
  /** The quick replies that are not on screen yet. */
  furtherQuick: ReplyTemplate[];
  onPick: (text: string) => void;
}

export function ReplyPanel({ api, thread, simple, quick, furtherQuick, onPick }: ReplyPanelProps) {
  const { border } = useTheme();
  const { data: saved = [], isFetching, isError, refetch } = useQuery(savedRepliesQuery(api, thread));
  const groups = isFetching ? [] : replyGroups({ saved, quick, simple });
  const failed = isError && !isFetching;
  const isEmpty = !isFetching && !failed && groups.length === 0 && furtherQuick.length === 0;

  const choices = (replies: ReplyTemplate[]) => (
    <View style={styles.choices}>
      {replies.map((reply) => (
        <ReplyChoice key={reply.id} reply={reply} onPick={onPick} />
      ))}
    </View>
  );
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={[styles.panel, { borderColor: border }]}
      contentContainerStyle={styles.content}
    >
      {furtherQuick.length > 0 && choices(furtherQuick)}
      {isFetching && <ThemedText tone="muted">Loading saved replies…</ThemedText>}
      {failed && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => void refetch() }}>
          Saved replies could not be loaded.
        </InlineAlert>
      )}
      {groups.map(({ heading, replies }) => (
        <View key={heading} style={styles.group}>
          <ThemedText variant="label" tone="muted" accessibilityRole="header">
            {heading}
          </ThemedText>
          {choices(replies)}
        </View>
      ))}
      {isEmpty && <ThemedText tone="muted">No more replies.</ThemedText>}
      <ThemedText variant="caption" tone="muted">
        Check the reply before you press Send. Keep orders and payments in Marevo.
      </ThemedText>
    </ScrollView>
  );
}

/** The replies that suit a thread. They are read anew each time the list opens. */
function savedRepliesQuery(api: HumanChatApi, thread: HumanChatThread) {
  const { thread_id, order_id, kind, counterpart_type, product_context } = thread;
  const read = async () => (await api.replyTemplates?.(thread))?.templates ?? [];
  return queryOptions({
    // New messages make a new thread record but no new replies.
    queryKey: ['reply-templates', thread_id, order_id, kind, counterpart_type, product_context?.merchant_product_id],
    queryFn: read,
    enabled: api.replyTemplates !== undefined,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
  });
}

const styles = StyleSheet.create({
  panel: { maxHeight: 200, flexGrow: 0, borderWidth: 1, borderRadius: TOKENS.radius.lg },
  content: { gap: TOKENS.space[3], padding: TOKENS.space[3] },
  group: { gap: TOKENS.space[2] },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] },
});
