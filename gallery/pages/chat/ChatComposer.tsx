/*
 * Shows the chat composer in its different conditions, followed by message bubbles and the typing
 * indicator. Each composer sample goes through the local Composer, which holds the typed text in
 * its own state, so typing in one sample leaves the others as they are. Sending only empties the
 * field; no message goes anywhere.
 */
import { ChatBubble, ChatComposer, ChatIconButton, TypingIndicator } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * The sentence ends in a space, so the three copies don't run together. It also serves as the long
 * bubble's text further down.
 */
const LONG = 'I would like two boxes of the large tomatoes, and if you have them also five kilos of onions. '.repeat(3);

export function Page() {
  return (
    <>
      <Sample name="Empty">
        <Composer />
      </Sample>
      <Sample name="With a text and a photo button">
        <Composer start="Two boxes, please" leading={<ChatIconButton icon="camera" label="Add a photo" />} />
      </Sample>
      <Sample name="A long text">
        <Composer start={LONG} leading={<ChatIconButton icon="camera" label="Add a photo" />} />
      </Sample>
      <Sample name="Sending">
        <Composer start="Two boxes, please" busy lockInput />
      </Sample>
      <Sample name="Only photos">
        <Composer canSendEmpty leading={<ChatIconButton icon="camera" label="Reading the photo" busy />} />
      </Sample>
      <Sample name="Sending is blocked">
        <Composer start="Wait for the connection" sendBlocked />
      </Sample>
      <Sample name="Disabled">
        <Composer disabled leading={<ChatIconButton icon="lock" label="Photos are locked" disabled />} />
      </Sample>
      <Sample name="Comfortable">
        <Composer
          comfortable
          start="Two boxes, please"
          leading={<ChatIconButton icon="camera" label="Add a photo" />}
        />
      </Sample>
      <Sample name="Bubbles">
        <View style={{ gap: 8 }}>
          <ChatBubble mine meta="14:05">
            Which shop has the cheapest rice today?
          </ChatBubble>
          <ChatBubble meta="14:06">{`I found three. ${LONG}`}</ChatBubble>
          <ChatBubble>Ok</ChatBubble>
        </View>
      </Sample>
      <Sample name="Somebody is writing">
        <TypingIndicator label="Marevo is thinking…" />
      </Sample>
    </>
  );
}

/**
 * Partial, because the wrapper supplies the text and its handlers itself and a sample names only
 * what it wants to vary.
 */
type ComposerProps = Partial<ComponentProps<typeof ChatComposer>> & { start?: string };

function Composer({ start = '', ...composer }: ComposerProps) {
  // The start text is read on the first render only; after that the field belongs to whoever
  // types.
  const [value, setValue] = useState(start);
  // The order of the props matters: a sample can replace the placeholder, which stands before the
  // spread, but not value, onChangeText or onSend, which stand after it and tie the field to the
  // state here.
  return (
    <ChatComposer
      placeholder="Write a message"
      {...composer}
      value={value}
      onChangeText={setValue}
      onSend={() => setValue('')}
    />
  );
}
