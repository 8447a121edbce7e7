import { Button, Row } from '@marevo/ui';

interface ChoiceButtonsProps<Value extends string> {
  choices: readonly (readonly [value: Value, label: string])[];
  value: string | undefined;
  onChange: (value: Value) => void;
  disabled: boolean;
  /** The question that the buttons answer, if others on the page have the same answers. */
  about?: string;
  /** Each has a line of its own. */
  block?: boolean;
}

/** A few answers of which one holds. */
export const ChoiceButtons = <Value extends string>({
  choices,
  value,
  onChange,
  disabled,
  about,
  block,
}: ChoiceButtonsProps<Value>) => (
  <Row wrap gap={2}>
    {choices.map(([one, label]) => (
      <Button
        key={one}
        variant={one === value ? 'primary' : 'secondary'}
        selected={one === value}
        disabled={disabled}
        about={about}
        block={block}
        onPress={() => onChange(one)}
      >
        {label}
      </Button>
    ))}
  </Row>
);
