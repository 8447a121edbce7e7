/*
 * Offers the usual names as chips, plus one that opens a text field. The parent holds the name;
 * only the choice of "Other" is kept here, because an empty name alone can't tell "nothing chosen"
 * from "own name not typed yet".
 */
import { Button, Row, Stack, TextInput, ThemedText, useTheme } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { USUAL_NAMES } from './usualNames';

const OTHER = 'Other';

interface LabelChipsProps {
  label: string;
  onChange: (label: string) => void;
}

/** Names a place: one of the usual names, or one of the user's own. */
export function LabelChips({ label, onChange }: LabelChipsProps) {
  const { primaryAction } = useTheme();
  // Worked out at mount only: 'Mother' opens the text field, '' does not. A parent that swaps the
  // label for another place's must remount this component.
  const [isOther, setIsOther] = useState(label !== '' && !USUAL_NAMES.includes(label));
  // Choosing "Other" empties the name, so a usual name isn't carried into the text field.
  const pick = (chip: string) => {
    setIsOther(chip === OTHER);
    onChange(chip === OTHER ? '' : chip);
  };
  return (
    <Stack gap={3}>
      <Row wrap gap={2}>
        {[...USUAL_NAMES, OTHER].map((chip) => {
          const isChosen = isOther ? chip === OTHER : chip === label;
          return (
            <Button
              key={chip}
              variant="secondary"
              selected={isChosen}
              onPress={() => pick(chip)}
              style={isChosen && [styles.chosen, { borderColor: primaryAction }]}
            >
              {chip}
            </Button>
          );
        })}
      </Row>
      {isOther && (
        <TextInput label="Name this place" testID="location-custom-label" value={label} onChangeText={onChange} />
      )}
      {!isOther && !label && (
        <ThemedText variant="bodySmall" tone="muted">
          Choose a name before saving.
        </ThemedText>
      )}
    </Stack>
  );
}

// The wider border takes its pixel from the padding, so the row stays in place.
const styles = StyleSheet.create({ chosen: { borderWidth: 2, paddingHorizontal: 17 } });
