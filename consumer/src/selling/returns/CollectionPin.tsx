import { Button, InlineAlert, IntoView, Stack } from '@marevo/ui';

interface CollectionPinProps {
  pin: string;
  /** To whom it is shown. */
  text: string;
  onHide: () => void;
}

/** The PIN for which the staff of a pickup point give a thing back. */
export const CollectionPin = ({ pin, text, onHide }: CollectionPinProps) => (
  <IntoView key={pin}>
    <Stack gap={2}>
      <InlineAlert tone="success" title={`PIN ${pin}`}>
        {text}
      </InlineAlert>
      <Button variant="secondary" icon="eye-off" onPress={onHide}>
        Hide PIN
      </Button>
    </Stack>
  </IntoView>
);
