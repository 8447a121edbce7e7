/*
 * Shows photos in chats: picking them for a message, the locked button, and sent photos that can
 * be reported, are taken down or have expired. The pictures are drawn locally, and the handlers
 * for reporting and reloading are short timers that succeed or throw, so nothing leaves the page.
 * Composer and Expired are the two samples with state of their own: one ties a photo draft to a
 * text field, the other plays a reload that works on the second try.
 */
import {
  ChatBubble,
  ChatComposer,
  InlineAlert,
  MerchantChatNotice,
  MessagePhotos,
  PhotoAttachButton,
  PhotoDraftStrip,
  usePhotoDraft,
} from '@marevo/ui';
import { useState } from 'react';
import { View } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * Drawn once at load and shared by the samples. The three colours make it visible which picture
 * stands where.
 */
const PICTURES = ['#00A896', '#FF6B4A', '#1E2528'].map((color) => drawnPicture({ width: 400, height: 300, color }));
const [first, second, third] = PICTURES;
/**
 * A data address whose content is no PNG, so loading it fails without a network.
 */
const EXPIRED = 'data:image/png;base64,expired';
const LONG =
  'Photos open once the shop has answered. Until then describe in words what you are looking for, with its size and colour.';

/**
 * The delay of 800 ms leaves time to see how a photo looks while its report or reload is under
 * way.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 800));
const report = wait;
/**
 * Waits before it throws, so the busy look comes first and the error after it, as with a slow
 * server.
 */
const refuse = async () => {
  await wait();
  throw new Error('You have already reported this photo.');
};

export function Page() {
  return (
    <>
      <Sample name="A message being written">
        <Composer />
      </Sample>
      <Sample name="Photos are locked" row>
        <PhotoAttachButton gate={{ allowed: false, locked_reason: LONG }} onPress={() => undefined} />
      </Sample>
      <Sample name="One photo, which can be reported">
        <ChatBubble meta="14:05">
          <MessagePhotos photos={[{ photo_id: 'one', url: first }]} onReport={report} onRefresh={wait} />
        </ChatBubble>
      </Sample>
      <Sample name="Several, of the user's own">
        <ChatBubble mine meta="14:06">
          <MessagePhotos
            mine
            photos={PICTURES.map((url, index) => ({ photo_id: `own-${index}`, url }))}
            onReport={report}
          />
        </ChatBubble>
      </Sample>
      <Sample name="Removed, and not available">
        <ChatBubble meta="14:07">
          <MessagePhotos
            photos={[
              { photo_id: 'seen', url: second },
              { photo_id: 'removed', url: third, taken_down: true },
              { photo_id: 'gone' },
            ]}
            onReport={refuse}
          />
        </ChatBubble>
        <ChatBubble meta="14:07">
          <MessagePhotos photos={[{ photo_id: 'alone', taken_down: true }]} />
        </ChatBubble>
      </Sample>
      <Sample name="An expired link: the first reload fails, the second brings a new one">
        <Expired />
      </Sample>
      <Sample name="An expired link that can't be renewed here">
        <ChatBubble meta="14:09">
          <MessagePhotos photos={[{ photo_id: 'lost', url: EXPIRED }]} />
        </ChatBubble>
      </Sample>
      <Sample name="A warning above the messages">
        <MerchantChatNotice text="Keep phone numbers, e-mail addresses and payments inside Marevo. Messages that ask for them are not sent, and nobody from Marevo will ever ask you for your PIN." />
      </Sample>
    </>
  );
}

function Composer() {
  const [text, setText] = useState('');
  // The hook owns the chosen photos, their error and the busy flag; the text is kept apart, so the
  // two have to be cleared together on sending.
  const { photos, error, busy, add, remove, clear } = usePhotoDraft();
  return (
    <View style={{ gap: 8 }}>
      <PhotoDraftStrip photos={photos} onRemove={remove} />
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
      <ChatComposer
        value={text}
        onChangeText={setText}
        onSend={() => {
          // Both parts of the draft go at once. Without clear the photos would stay in the strip,
          // and canSendEmpty would allow them to be sent again.
          setText('');
          clear();
        }}
        placeholder="Write a message"
        canSendEmpty={photos.length > 0}
        leading={<PhotoAttachButton gate={{ allowed: true }} onPress={add} disabled={busy} />}
      />
    </View>
  );
}

function Expired() {
  // Starts with the broken address, so the sample opens with a photo that can't be shown.
  const [url, setUrl] = useState(EXPIRED);
  const [tries, setTries] = useState(0);
  // The first call finds tries at 0, raises it to 1 and throws, leaving the address as it is. The
  // second finds 1, passes the check and sets the first drawn picture.
  const refresh = async () => {
    await wait();
    setTries(tries + 1);
    // This reads the count of the render that made the function, not the one just set. That is why
    // the check still sees 0 after setTries(1).
    if (tries === 0) throw new Error('The gallery refuses the first reload.');
    setUrl(first ?? '');
  };
  return (
    <ChatBubble meta="14:08">
      <MessagePhotos photos={[{ photo_id: 'expired', url }]} onRefresh={refresh} />
    </ChatBubble>
  );
}
