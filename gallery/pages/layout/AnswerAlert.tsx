/*
 * Shows a form of fourteen fields whose save button answers with an error above the fields or a
 * success message below the button. Only the first field is kept in state, and it alone decides
 * which answer appears.
 */
import { AnswerAlert, Button, ScreenContainer, Stack, TextInput } from '@marevo/ui';
import { useState } from 'react';

export const bare = true;

const ROWS = Array.from({ length: 14 }, (_, index) => `Shop ${index + 1}`);

export function Page() {
  const [name, setName] = useState('');
  // Undefined until the first press. One state for both answers means they can never show
  // together.
  const [answer, setAnswer] = useState<'empty' | 'saved'>();
  return (
    <ScreenContainer>
      <Stack>
        {answer === 'empty' && <AnswerAlert tone="alert">Enter the name of the first shop.</AnswerAlert>}
        {ROWS.map((label, index) => (
          <TextInput key={label} label={label} {...(index === 0 && { value: name, onChangeText: setName })} />
        ))}
        <Button onPress={() => setAnswer(name ? 'saved' : 'empty')}>Save the shops</Button>
        {answer === 'saved' && <AnswerAlert tone="success">Saved.</AnswerAlert>}
      </Stack>
    </ScreenContainer>
  );
}
