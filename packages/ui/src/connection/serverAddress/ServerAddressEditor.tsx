import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { useOneAction } from '../../writes/useOneAction';
import { saveServerAddress } from './serverAddress';

interface ServerAddressEditorProps {
  address: string;
  onClose: () => void;
  testID: string;
}

export function ServerAddressEditor({ address, onClose, testID }: ServerAddressEditorProps) {
  const [text, setText] = useState(address);
  const { busy, problem, run } = useOneAction((failure) => errorMessage(failure, 'Could not save'));

  const save = () =>
    run('save', async () => {
      await saveServerAddress(text);
      onClose();
    });

  return (
    <Stack gap={3} testID={`${testID}-editor`}>
      <TextInput
        id={`${testID}-input`}
        label="Server address"
        value={text}
        onChangeText={setText}
        onSubmitEditing={save}
        placeholder="e.g. 192.168.1.20:4010"
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
      />
      {problem ? (
        <ThemedText variant="caption" tone="muted" accessibilityLiveRegion="polite">
          {problem}
        </ThemedText>
      ) : null}
      <Row gap={2} wrap>
        <Button loading={busy} onPress={save}>
          Save
        </Button>
        <Button variant="secondary" onPress={onClose}>
          Cancel
        </Button>
      </Row>
    </Stack>
  );
}
