import { Button, Row } from '@marevo/ui';
import { enumWords } from '../texts/enumWords';

interface ChipsProps<Option extends string> {
  options: readonly Option[];
  value?: Option | null;
  /** Gets nothing when the chosen one is pressed again. */
  onChange: (value?: Option) => void;
  /** The code in words by itself. */
  label?: (option: Option) => string;
}

/** Short choices of which one can be chosen, or none. */
export const Chips = <Option extends string>({ options, value, onChange, label = enumWords }: ChipsProps<Option>) => (
  <Row wrap gap={2}>
    {options.map((option) => (
      <Button
        key={option}
        size="sm"
        variant={option === value ? 'primary' : 'secondary'}
        selected={option === value}
        onPress={() => onChange(option === value ? undefined : option)}
      >
        {label(option)}
      </Button>
    ))}
  </Row>
);
