/*
 * The form for asking, or asking again, to become a commerce agent. The open request decides its
 * note, whether a response is needed and what the button says. What is typed is held in a kept
 * form, and a submit hands the answers and that form to the caller, which does the sending.
 */
import { Button, InlineAlert, TextInput } from '@marevo/ui';
import { type SentForm, useKeptForm } from '@marevo/ui/writes';
import type { CommerceAnswers } from './applicationCalls';
import type { OpenRequest } from './commerceRequest';

interface CommerceRequestFormProps {
  request: OpenRequest;
  busy: boolean;
  onSubmit: (answers: CommerceAnswers, form: SentForm) => void;
}

const EMPTY = { code: '', response: '' };

export function CommerceRequestForm({ request, busy, onSubmit }: CommerceRequestFormProps) {
  const form = useKeptForm(['commerce request'], EMPTY);
  const { change } = form;
  const { code, response } = form.values;
  // A needed response must hold more than blanks before the button works. When none is needed an
  // empty one is sent, even if the kept form still holds some text.
  const { note, needsResponse, button } = request;
  // A code that the request already carries wins and locks the field. A typed one is cleaned for
  // sending only: ' nakato 24' goes out as 'NAKATO24', while the field keeps it as typed.
  const invitationCode = request.invitationCode || code.replace(/\s/g, '').toUpperCase();
  return (
    <>
      {note && <InlineAlert>{note}</InlineAlert>}
      <TextInput
        label="Invitation code (optional)"
        icon="gift"
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={100}
        value={request.invitationCode || code}
        onChangeText={(typed) => change({ code: typed })}
        editable={!request.invitationCode && !busy}
      />
      {needsResponse && (
        <TextInput
          label="Your response"
          multiline
          maxLength={250}
          value={response}
          onChangeText={(typed) => change({ response: typed })}
          editable={!busy}
        />
      )}
      <Button
        size="lg"
        block
        loading={busy}
        disabled={needsResponse && !response.trim()}
        onPress={() => onSubmit({ response: needsResponse ? response : '', invitationCode }, form)}
      >
        {button}
      </Button>
    </>
  );
}
