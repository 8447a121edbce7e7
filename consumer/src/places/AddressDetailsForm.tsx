/*
 * Edits the directions, the area and any leftover older details of a place. The parent owns the
 * details: an edit sends up a full copy of `value` with one field replaced, so the next render
 * must bring that copy back or the text won't stick. Local state covers only what is unfolded and
 * which older fields are shown. `requireArea` decides whether the area choice stands in plain view
 * or behind the button.
 */
import { Button, InlineAlert, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { noSuchArea } from '../texts/noSuchArea';
import type { AddressDetails } from './addressDetails';
import { wardsQuery } from './placeQueries';

interface AddressDetailsFormProps {
  value: AddressDetails;
  onChange: (details: AddressDetails) => void;
  requireArea?: boolean;
  /** The area in which the map shows the place. */
  mapWardId?: string;
}

/** Only older places fill these fields; new ones are described in a single one. */
const OLDER_FIELDS = [
  { name: 'building', label: 'House or building' },
  { name: 'unit', label: 'Room' },
  { name: 'entrance', label: 'Gate' },
  { name: 'landmarks', label: 'Nearby place' },
] as const;

/** The words that help to find a place, and its area. */
export function AddressDetailsForm({ value, onChange, requireArea = false, mapWardId }: AddressDetailsFormProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Opens once the place gets another point, so that the user sees what was said of the old house.
  const [isMoved, setIsMoved] = useState(false);
  // Set during render, so React renders again with the section open before drawing its children.
  // `isMoved` never goes back to false, which ends the repetition and lets the user fold the
  // section again while the area is still required.
  if (requireArea && !isMoved) {
    setIsMoved(true);
    setIsOpen(true);
  }
  // Fixed at mount, so a field doesn't vanish under the user when they empty it. With `building:
  // 'Plot 5'` and no `unit`, only the building field is offered, and a unit arriving later would
  // not add one.
  const [older] = useState(() => OLDER_FIELDS.filter(({ name }) => value[name]));
  const area = (
    <AreaChoice
      wardId={value.wardId ?? ''}
      onChange={(wardId) => onChange({ ...value, wardId })}
      required={requireArea}
      mapWardId={mapWardId}
    />
  );
  return (
    <Stack gap={3} testID="address-details-form">
      <TextInput
        multiline
        label="Help us find you (optional)"
        placeholder="Near the school, blue gate…"
        testID="address-instructions"
        value={value.deliveryInstructions ?? ''}
        onChangeText={(deliveryInstructions) => onChange({ ...value, deliveryInstructions })}
      />
      {requireArea && area}
      {(!requireArea || older.length > 0) && (
        <Button block variant="secondary" expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
          {isOpen ? 'Hide other details' : 'Other details'}
        </Button>
      )}
      {isOpen && !requireArea && area}
      {isOpen &&
        older.map(({ name, label }) => (
          <TextInput
            key={name}
            label={label}
            testID={`address-${name}`}
            value={value[name] ?? ''}
            onChangeText={(text) => onChange({ ...value, [name]: text })}
          />
        ))}
    </Stack>
  );
}

interface AreaChoiceProps {
  wardId: string;
  onChange: (wardId: string) => void;
  required: boolean;
  mapWardId?: string;
}

/**
 * An empty `wardId` means that no area is chosen, and the first option leads back to it.
 */
function AreaChoice({ wardId, onChange, required, mapWardId }: AreaChoiceProps) {
  const { data: wards = [], isError, isFetching, refetch } = useQuery(wardsQuery);
  // Warns only when an area is chosen, the map names a different one, and that one is in the
  // loaded list. With 'w2' chosen and 'w1' from the map, it finds the name of 'w1'; while the list
  // is empty there is no warning.
  const onMap = wardId && wardId !== mapWardId && wards.find(({ ward_id }) => ward_id === mapWardId);
  return (
    <Stack gap={2}>
      <Select
        searchable
        label="Which area is this?"
        id="address-ward"
        options={[
          { value: '', label: 'Choose area' },
          ...wards.map(({ ward_id, name }) => ({ value: ward_id, label: name })),
        ]}
        value={wardId}
        onValueChange={onChange}
        emptyText={noSuchArea(wards)}
      />
      {required && !wardId && (
        <ThemedText variant="bodySmall" tone="muted">
          Choose your area before saving.
        </ThemedText>
      )}
      {onMap && <InlineAlert tone="warning">{`The map says ${onMap.name}. Check the mark and the area.`}</InlineAlert>}
      {isError && (
        <Button variant="secondary" loading={isFetching} onPress={() => void refetch()}>
          Try loading areas again
        </Button>
      )}
    </Stack>
  );
}
