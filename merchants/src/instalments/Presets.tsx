import { Button, Row } from '@marevo/ui';

interface PresetsProps {
  values: readonly number[];
  /** Follows the number, such as "%". */
  unit: string;
  /** What stands in the field. */
  chosen: string;
  disabled: boolean;
  onChoose: (value: string) => void;
}

/** Usual values of the number field above. */
export const Presets = ({ values, unit, chosen, disabled, onChoose }: PresetsProps) => (
  <Row wrap gap={2}>
    {values.map(String).map((value) => (
      <Button
        key={value}
        size="sm"
        variant={value === chosen.trim() ? 'primary' : 'secondary'}
        selected={value === chosen.trim()}
        disabled={disabled}
        onPress={() => onChoose(value)}
      >
        {value + unit}
      </Button>
    ))}
  </Row>
);
