import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { accentOf } from '../../../theme/accentOf';
import type { Theme } from '../../../theme/buildTheme';
import { useTheme } from '../../../theme/ThemeProvider';
import { statusColors, tintBackground } from '../../../theme/tints';
import { TOKENS } from '../../../theme/tokens';
import { deviceDateText } from '../deviceDateText';
import { SpokenOnArrival } from './Arrivals';
import { type ChatListMessage, MESSAGE_STATE_LABEL } from './chatListMessage';
import { MessageStateMark } from './MessageStateMark';
import { MessageText } from './MessageText';
import type { MessageRow } from './rowsOfMessages';
import { SystemNotice } from './SystemNotice';
import { UnsentMessageActions } from './UnsentMessageActions';

type MessageItemProps = Pick<MessageRow, 'message' | 'tight' | 'continued'> & { comfortable: boolean };

/** A row of the list. It is drawn again only when it shows something else. */
export const MessageItem = memo(function MessageItem(props: MessageItemProps) {
  return props.message.author === 'system' ? <SystemNotice message={props.message} /> : <Message {...props} />;
}, sameRow);

function sameRow(one: MessageItemProps, other: MessageItemProps): boolean {
  return (
    one.tight === other.tight &&
    one.continued === other.continued &&
    one.comfortable === other.comfortable &&
    sameMessage(one.message, other.message)
  );
}

function Message({ message, tight, continued, comfortable }: MessageItemProps) {
  const theme = useTheme();
  const { id, author, senderLabel, body, context, state, testID } = message;
  const mine = author === 'me';
  const colors = bubbleColors(theme, message);
  const side = mine ? styles.mine : styles.theirs;
  const isText = typeof body === 'string';
  const time = deviceDateText(new Date(message.createdAt), 'time');
  const endsRun = comfortable || !continued || state === 'failed' || state === 'sending' || state === 'queued';
  const showMeta = endsRun && (time !== '' || (mine && state !== undefined));
  return (
    <View testID={testID} style={tight ? styles.tight : styles.first}>
      {context ? (
        <ThemedText variant="caption" tone="muted" style={side}>
          {context}
        </ThemedText>
      ) : null}
      {!tight && !mine && senderLabel ? (
        <ThemedText variant="caption" tone="muted" style={[side, styles.strong]}>
          {senderLabel}
        </ThemedText>
      ) : null}
      <SpokenOnArrival
        id={id}
        {...(isText && { accessible: true, accessibilityLabel: spokenMessage(message, time) })}
        style={[
          styles.bubble,
          side,
          comfortable && styles.wide,
          !tight && (mine ? styles.mineFirst : styles.theirsFirst),
          colors,
        ]}
      >
        {isText ? <MessageText comfortable={comfortable}>{body}</MessageText> : body}
        {showMeta && (
          <View style={styles.meta}>
            <ThemedText variant="caption" tone="muted" on={colors.backgroundColor}>
              {time}
            </ThemedText>
            {mine && state && <MessageStateMark state={state} on={colors.backgroundColor} />}
          </View>
        )}
      </SpokenOnArrival>
      {(state === 'failed' || state === 'queued') && (
        <UnsentMessageActions message={message} comfortable={comfortable} />
      )}
    </View>
  );
}

function spokenMessage({ author, senderLabel, text, body, state }: ChatListMessage, time: string): string {
  const name = author === 'me' ? 'You' : senderLabel || 'Them';
  return `${name}${time && `, ${time}`}: ${text ?? String(body)}${state ? `. ${MESSAGE_STATE_LABEL[state]}` : ''}`;
}

function bubbleColors(theme: Theme, { author, state }: ChatListMessage) {
  if (author !== 'me') return { backgroundColor: theme.elevated, borderColor: theme.border };
  if (state === 'failed') {
    return { backgroundColor: tintBackground(theme.alert, theme, 10), borderColor: statusColors(theme, 'error').fg };
  }
  // Paler while it is on its way. Fading the whole bubble would make its text hard to read.
  const fill = tintBackground(accentOf(theme), theme, state === 'sending' ? 12 : 22);
  return { backgroundColor: fill, borderColor: fill };
}

/** Whether two records show the same: callers build theirs afresh whenever the server answers. */
function sameMessage(one: ChatListMessage, other: ChatListMessage): boolean {
  const keys = Object.keys({ ...one, ...other }) as (keyof ChatListMessage)[];
  return one === other || keys.every((key) => one[key] === other[key]);
}

const styles = StyleSheet.create({
  first: { paddingTop: 12, gap: 2 },
  tight: { paddingTop: 2, gap: 2 },
  mine: { alignSelf: 'flex-end' },
  theirs: { alignSelf: 'flex-start' },
  strong: { fontWeight: '600' },
  bubble: {
    maxWidth: '82%',
    gap: 2,
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.xl,
  },
  wide: { maxWidth: '90%' },
  mineFirst: { borderBottomRightRadius: 6 },
  theirsFirst: { borderBottomLeftRadius: 6 },
  meta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignSelf: 'flex-end', columnGap: 6 },
});
