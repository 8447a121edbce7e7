import { Button, Row, Stack, ThemedText } from '@marevo/ui';

interface ChoicesProps<Value extends string> {
  /** The question above the options. */
  title?: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  onChoose: (value: Value) => void;
  disabled?: boolean;
  /** Below each other, for long labels. */
  stacked?: boolean;
  /** What the choice is about, if the page has others with the same options: see `Button`. */
  about?: string;
}

/** A few choices as buttons, of which the chosen one stands out. */
export function Choices<Value extends string>({
  title,
  options,
  value,
  onChoose,
  disabled,
  stacked = false,
  about,
}: ChoicesProps<Value>) {
  const buttons = options.map((option) => (
    <Button
      key={option.value}
      size={stacked ? 'md' : 'sm'}
      block={stacked}
      variant={option.value === value ? 'primary' : 'secondary'}
      selected={option.value === value}
      disabled={disabled}
      about={about}
      onPress={() => onChoose(option.value)}
    >
      {option.label}
    </Button>
  ));
  return (
    <Stack gap={2}>
      {title && <ThemedText variant="subheading">{title}</ThemedText>}
      {stacked ? (
        buttons
      ) : (
        <Row wrap gap={2}>
          {buttons}
        </Row>
      )}
    </Stack>
  );
}
