import { Button, InlineAlert, TextInput } from '@marevo/ui';
import { useState } from 'react';
import type { OpenRequest } from './commerceRequest';

interface CommerceRequestFormProps {
  request: OpenRequest;
  busy: boolean;
  onSubmit: (answers: { response: string; invitationCode: string }) => void;
}

export function CommerceRequestForm({ request, busy, onSubmit }: CommerceRequestFormProps) {
  const [typedCode, setTypedCode] = useState('');
  const [response, setResponse] = useState('');
  const { note, needsResponse, button } = request;
  const invitationCode = request.invitationCode || typedCode.trim().toUpperCase();
  return (
    <>
      {note && <InlineAlert>{note}</InlineAlert>}
      <TextInput
        label="Invitation code (optional)"
        icon="gift"
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={100}
        value={request.invitationCode || typedCode}
        onChangeText={setTypedCode}
        editable={!request.invitationCode && !busy}
      />
      {needsResponse && (
        <TextInput
          label="Your response"
          multiline
          maxLength={250}
          value={response}
          onChangeText={setResponse}
          editable={!busy}
        />
      )}
      <Button
        size="lg"
        block
        loading={busy}
        disabled={needsResponse && !response.trim()}
        onPress={() => onSubmit({ response: needsResponse ? response : '', invitationCode })}
      >
        {button}
      </Button>
    </>
  );
}
