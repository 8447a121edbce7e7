/*
 * Listens for one utterance and passes its text to the parent. Nothing is rendered where speech
 * recognition is unsupported.
 */
import { Button, errorMessage, listenOnce, speechSupported } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';

interface VoiceButtonProps {
  busy: boolean;
  onText: (text: string) => void;
  onError: (message: string) => void;
}

/** Takes one spoken request, where the phone can listen. */
export function VoiceButton({ busy, onText, onError }: VoiceButtonProps) {
  const { busy: isListening, run } = useOneAction();
  // Stands after the hook, which has to run on each render whatever the outcome of this test.
  if (!speechSupported()) return null;

  const listen = async () => {
    try {
      const text = await listenOnce();
      // Empty text means that nothing was understood, so the customer gets a hint instead of an
      // empty request.
      if (text) onText(text);
      else onError('I did not catch that — please try again or type.');
    } catch (error) {
      onError(errorMessage(error, 'Voice input failed.'));
    }
  };
  return (
    <Button variant="secondary" disabled={busy || isListening} onPress={() => void run('listen', listen)}>
      {isListening ? 'Listening…' : 'Speak'}
    </Button>
  );
}
