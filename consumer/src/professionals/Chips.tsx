import { Button, codeWords, Row } from '@marevo/ui';

interface ChipsProps<Option extends string> {
  options: readonly Option[];
  value?: Option | null;
  /** Gets nothing when the chosen one is pressed again. */
  onChange: (value?: Option) => void;
  /** The text of an option. If left out, its code in words. */
  label?: (option: Option) => string;
  disabled?: boolean;
}

/** Short choices of which one can be chosen, or none. */
export const Chips = <Option extends string>({ value, onChange, ...row }: ChipsProps<Option>) => (
  <ChipRow
    {...row}
    isChosen={(option) => option === value}
    onPress={(option) => onChange(option === value ? undefined : option)}
  />
);

interface MultiChipsProps<Option extends string> {
  options: readonly Option[];
  value: readonly Option[];
  onChange: (value: Option[]) => void;
  disabled?: boolean;
}

/** Short choices of which any number can be chosen. */
export const MultiChips = <Option extends string>({ value, onChange, ...row }: MultiChipsProps<Option>) => (
  <ChipRow
    {...row}
    isChosen={(option) => value.includes(option)}
    onPress={(option) => onChange(value.includes(option) ? value.filter((one) => one !== option) : [...value, option])}
  />
);

interface ChipRowProps<Option extends string> extends Pick<ChipsProps<Option>, 'options' | 'label' | 'disabled'> {
  isChosen: (option: Option) => boolean;
  onPress: (option: Option) => void;
}

const ChipRow = <Option extends string>({
  options,
  label = codeWords,
  disabled,
  isChosen,
  onPress,
}: ChipRowProps<Option>) => (
  <Row wrap gap={2}>
    {options.map((option) => (
      <Button
        key={option}
        size="sm"
        variant={isChosen(option) ? 'primary' : 'secondary'}
        selected={isChosen(option)}
        disabled={disabled}
        onPress={() => onPress(option)}
      >
        {label(option)}
      </Button>
    ))}
  </Row>
);
