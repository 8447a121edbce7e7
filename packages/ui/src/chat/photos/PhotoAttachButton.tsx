import { ChatIconButton } from '../conversation/ChatIconButton';
import type { ChatPhotoGate } from './chatPhoto';

interface PhotoAttachButtonProps {
  /** Without a gate, the conversation takes no photos, and there is no button. */
  gate?: ChatPhotoGate | null;
  onPress: () => void;
  disabled?: boolean;
}

/** Adds a photo to the message, or tells why the conversation takes none. */
export function PhotoAttachButton({ gate, onPress, disabled }: PhotoAttachButtonProps) {
  if (!gate) return null;
  if (!gate.allowed) {
    const label = ['Photos are locked.', gate.locked_reason].filter(Boolean).join(' ');
    return <ChatIconButton icon="lock" label={label} disabled testID="chat-photo-locked" />;
  }
  return (
    <ChatIconButton
      icon="camera"
      label="Add a photo"
      // Leaves out the event of the tap, which `add` of a photo draft would take for its source.
      onPress={() => onPress()}
      disabled={disabled}
      testID="chat-photo-add"
    />
  );
}
