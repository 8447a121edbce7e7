import { ChatThreadBody, type ChatThreadProps } from './ChatThreadBody';

/** A conversation with a person, from its history to the next message. */
export function ChatThread(props: ChatThreadProps) {
  return <ChatThreadBody key={props.threadId} {...props} />;
}
