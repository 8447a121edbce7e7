import { type Dispatch, type SetStateAction, useState } from 'react';
import { ChatIconButton } from '../../chat/conversation/ChatIconButton';
import { ChatComposer } from '../../chat/conversation/composer/ChatComposer';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { type PickedImage, pickImage } from '../../media/pickImage';
import { errorMessage } from '../../network/errorMessage';
import { listenOnce, speechSupported } from '../speechInput';
import { AttachedPhoto } from './AttachedPhoto';
import { NO_DRAFT, type QuestionDraft } from './questionDraft';

interface QuestionComposerProps {
  draft: QuestionDraft;
  setDraft: Dispatch<SetStateAction<QuestionDraft>>;
  onSend: (text: string, image?: PickedImage) => void;
  placeholder: string;
  busy: boolean;
  disabled: boolean;
  /** Sending is blocked, but typing stays possible. */
  sendBlocked: boolean;
  allowImage: boolean;
  allowVoice: boolean;
}

/** Where the next question is written, spoken or photographed. */
export function QuestionComposer({
  draft,
  setDraft,
  onSend,
  placeholder,
  busy,
  disabled,
  sendBlocked,
  allowImage,
  allowVoice,
}: QuestionComposerProps) {
  const [error, setError] = useState<string>();
  const { text, image } = draft;
  const locked = busy || disabled;

  const send = () => {
    onSend(text.trim(), image);
    setDraft(NO_DRAFT);
  };
  const add = async (part: () => Promise<(now: QuestionDraft) => QuestionDraft>, fallback: string) => {
    setError(undefined);
    try {
      setDraft(await part());
    } catch (failure) {
      setError(errorMessage(failure, fallback));
    }
  };
  const addPhoto = async () => {
    const picked = (await pickImage()) ?? undefined;
    return (now: QuestionDraft) => ({ ...now, image: picked });
  };
  const addSpeech = async () => {
    const words = await listenOnce();
    return (now: QuestionDraft) => ({ ...now, text: [now.text, words].filter(Boolean).join(' ') });
  };

  return (
    <>
      {error && <InlineAlert tone="alert">{error}</InlineAlert>}
      {image && <AttachedPhoto onRemove={() => setDraft((now) => ({ text: now.text }))} />}
      <ChatComposer
        value={text}
        onChangeText={(typed) => setDraft((now) => ({ ...now, text: typed }))}
        onSend={send}
        placeholder={placeholder}
        busy={busy}
        disabled={disabled}
        sendBlocked={sendBlocked}
        canSendEmpty={Boolean(image)}
        leading={
          <>
            {allowImage && (
              <ChatIconButton
                icon="camera"
                label="Add a photo"
                disabled={locked}
                onPress={() => void add(addPhoto, 'Could not add that photo.')}
              />
            )}
            {allowVoice && speechSupported() && (
              <ChatIconButton
                icon="volume"
                label="Speak your message"
                disabled={locked}
                onPress={() => void add(addSpeech, 'Voice input failed.')}
              />
            )}
          </>
        }
      />
    </>
  );
}
