import { Row, Stack, ThemedText } from '@marevo/ui';
import { Chip } from '../../search/Chip';

interface ChoiceRowProps {
  title: string;
  choices: readonly (readonly [value: string, label: string])[];
  value?: string;
  onChange: (value: string) => void;
}

/** A few values of one filter to choose from; the empty one is no filter. */
export const ChoiceRow = ({ title, choices, value = '', onChange }: ChoiceRowProps) => (
  <Stack gap={2}>
    <ThemedText variant="subheading">{title}</ThemedText>
    <Row wrap gap={2}>
      {choices.map(([one, label]) => (
        <Chip key={one} label={label} selected={one === value} onPress={() => onChange(one)} />
      ))}
    </Row>
  </Stack>
);
