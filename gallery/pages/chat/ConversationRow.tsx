/*
 * Shows the parts of an inbox: rows of conversations, avatars and the heads of open chats. The
 * rows come from a fixed list and share one piece of state, the title of the chosen row, so
 * pressing a row moves the selection to it. The other samples have no state and differ only in
 * their props.
 */
import { Avatar, Badge, ConversationHeader, ConversationRow, formatChatTime } from '@marevo/ui';
import { useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const HOUR = 3_600_000;
/**
 * The times go through formatChatTime once, when the module loads, and don't move on while the
 * page is open.
 */
const ago = (hours: number) => formatChatTime(new Date(Date.now() - hours * HOUR).toISOString());

/**
 * The ages of 0, 30, 80 and 2,000 hours run from this moment to about 83 days, to bring out
 * different forms of the time. Preview, tags and unread count are missing from some rows, which
 * shows how a row closes up without them. The titles must differ, as they serve both as React key
 * and as mark of the selection.
 */
const ROWS = [
  {
    title: 'Nakato Sarah',
    preview:
      'He said that he stands at the gate of the school behind the market, but nobody is there, and I have to go.',
    time: ago(0),
    unreadCount: 2,
    avatar: <Avatar name="Nakato Sarah" kind="customer" />,
  },
  {
    title: 'Kampala Central Hardware and Building Materials Traders Limited',
    preview: 'Ok',
    time: ago(30),
    unreadCount: 150,
    avatar: <Avatar name="Kampala Central" kind="merchant" />,
    tags: (
      <>
        <Badge>Merchant</Badge>
        <Badge tone="warning">Order 20418</Badge>
      </>
    ),
  },
  { title: 'Marevo Support', time: ago(80), avatar: <Avatar name="Marevo Support" kind="support" /> },
  {
    title: 'Okello',
    preview: 'Thank you!',
    time: ago(2000),
    avatar: <Avatar name=" okello " kind="rider" />,
    tags: <Badge tone="warning">Not sent yet</Badge>,
  },
];

export function Page() {
  // Has to equal one of the titles exactly, or no row starts out selected.
  const [chosen, setChosen] = useState('Okello');
  // The avatars go through the hard cases for a name: several words, lower case, a blank, and an
  // empty string with different kinds. "Broken Picture" has an address that holds no PNG, so it
  // shows what is left when the image fails to load.
  return (
    <>
      <Sample name="An inbox">
        {ROWS.map((row) => (
          <ConversationRow
            key={row.title}
            {...row}
            selected={row.title === chosen}
            onPress={() => setChosen(row.title)}
          />
        ))}
      </Sample>
      <Sample name="Avatars" row>
        <Avatar name="Nakato Sarah Namubiru" />
        <Avatar name="okello" />
        <Avatar name=" " kind="customer" />
        <Avatar name="" kind="assistant" />
        <Avatar name="" kind="merchant" />
        <Avatar name="" kind="support" />
        <Avatar name="" kind="rider" />
        <Avatar name="" kind="pudo" />
        <Avatar name="Sarah" imageUrl={drawnPicture({ width: 44, height: 44, color: '#FF6B4A' })} />
        <Avatar name="Broken Picture" imageUrl="data:image/png;base64,none" />
        <Avatar name="Nakato Sarah" size={72} />
      </Sample>
      <Sample name="Heads of conversations">
        <ConversationHeader title="Marevo Support" />
        <ConversationHeader
          title="Kampala Central Hardware and Building Materials Traders Limited"
          subtitle="Merchant · usually answers within an hour"
          avatar={<Avatar name="" kind="merchant" size={40} />}
          onBack={() => undefined}
        />
      </Sample>
    </>
  );
}
