import { type ComponentPropsWithRef, useEffectEvent } from 'react';
import { TextInput as PlatformTextInput, type TextInputSubmitEditingEvent } from 'react-native';
import { useUndrawn } from '../undrawn';

/**
 * What every text field is made of. A tap, or the keyboard's own "Send", waits for the last letter to be drawn: it
 * would otherwise act on the text without it.
 */
export function PlainTextInput({
  onChangeText,
  onSubmitEditing,
  ...props
}: ComponentPropsWithRef<typeof PlatformTextInput>) {
  const { note, whenDrawn } = useUndrawn();
  const submit = useEffectEvent((event: TextInputSubmitEditingEvent) => onSubmitEditing?.(event));
  return (
    <PlatformTextInput
      {...props}
      onChangeText={(text) => {
        note();
        onChangeText?.(text);
      }}
      onSubmitEditing={onSubmitEditing && ((event) => whenDrawn(() => submit(event)))}
    />
  );
}
