/*
 * Lets a professional list the places they work in and say where they are based. Added and removed
 * places go straight into the application's form through `edit`, each time as a whole new list.
 * The place still being typed is held here and also handed to `SaveStep`, together with the name
 * of the button that would add it.
 */
import { Button, Row, Section, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AssetAreaPicker } from '../../motorsProperty/AssetAreaPicker';
import { ProfessionalAreaAdd } from '../ProfessionalAreaAdd';
import { FormField, SaveStep, type StepProps } from './StepParts';

export function AreasStep({ application }: StepProps) {
  const { form, edit } = application;
  // The place itself is the key of its row and what Remove filters by, so the list must not hold
  // one twice. Adding "Gulu" to a list that already has it therefore leaves the list as it is.
  const places = form.service_districts ?? [];
  const [typed, setTyped] = useState('');
  return (
    <Section title="Where do you work?">
      <ThemedText>Where do you work? Add one place at a time.</ThemedText>
      {places.length > 0 && (
        <Stack gap={2}>
          {places.map((place) => (
            <Row key={place}>
              <ThemedText style={styles.place}>{place}</ThemedText>
              <Button
                size="sm"
                variant="secondary"
                about={place}
                onPress={() => edit({ service_districts: places.filter((one) => one !== place) })}
              >
                Remove
              </Button>
            </Row>
          ))}
        </Stack>
      )}
      <ProfessionalAreaAdd
        value={typed}
        onChange={setTyped}
        onAdd={(place) => edit({ service_districts: places.includes(place) ? places : [...places, place] })}
      />
      <AssetAreaPicker
        label="Where are you based?"
        value={form.base_district ?? ''}
        onChange={(base_district) => edit({ base_district })}
      />
      <FormField application={application} name="base_town" label="Town (optional)" />
      <FormField application={application} name="availability_note" label="When are you available? (optional)" />
      <SaveStep application={application} typed={[typed]} addLabel="Add place" />
    </Section>
  );
}

/**
 * The name takes the width that is left, which puts the Remove buttons at the end of their rows.
 */
const styles = StyleSheet.create({ place: { flex: 1 } });
