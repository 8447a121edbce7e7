/*
 * Draws the region and district selects from the loaded lists and the form's state. Choices go up
 * as changes and come back through the fields, so nothing is stored here. The load state picks the
 * notices and the region's placeholder, while the presence of the lists decides whether the
 * selects can be used. Both retry buttons, for a failed load and for a region without units, call
 * the same reload.
 */
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Select } from '../../controls/inputs/Select';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { LocationsMissing } from './LocationsMissing';
import { registrationUnitOptions } from './registrationLocation';
import type { SignUpSectionProps } from './signUpSectionProps';
import type { Locations } from './useLocationLists';

interface LocationFieldsProps extends SignUpSectionProps {
  locations: Locations;
  onReload: () => void;
}

/**
 * Keyed by load state, so a new state needs a text here too.
 */
const REGION_PLACEHOLDER = { loading: 'Loading…', failed: 'Locations not loaded', loaded: 'Select your region' };

/** Where the person lives: the region, then its district or city. */
export function LocationFields({ form, change, strict, locked, locations, onReload }: LocationFieldsProps) {
  const { fields, errors } = form;
  const { state, lists } = locations;
  // Empty until the lists are there. With CENTRAL chosen, a DISTRICT named Wakiso is offered as
  // "Wakiso District" on the strict form and as "Wakiso" otherwise. An empty result for a chosen
  // region brings up the second retry notice below.
  const units = lists ? registrationUnitOptions(lists.units, fields.region, strict) : [];
  return (
    <>
      {state === 'loading' && (
        <ThemedText variant="bodySmall" tone="muted" testID="registration-geo-loading">
          Loading locations… You can fill in your other details.
        </ThemedText>
      )}
      {state === 'failed' && (
        <LocationsMissing
          text="Could not load locations. Check your internet connection and try again."
          onReload={onReload}
          disabled={locked}
          testID="complete-registration-geo-error"
          retryID="registration-geo-retry"
        />
      )}
      <Stack gap={2}>
        <Select
          label="Region"
          icon={strict ? 'map' : undefined}
          placeholder={REGION_PLACEHOLDER[state]}
          options={lists?.regions.map(({ region, name }) => ({ value: region, label: name })) ?? []}
          value={fields.region}
          onValueChange={(region) => change({ type: 'regionChosen', region })}
          disabled={locked || !lists}
          testID="registration-region"
        />
        {errors.region && <InlineAlert tone="alert">{errors.region}</InlineAlert>}
      </Stack>
      <Stack gap={2}>
        <Select
          label="District / City"
          icon={strict ? 'location' : undefined}
          searchable
          placeholder={unitPlaceholder(fields.region, strict)}
          emptyText={fields.region ? 'No district or city matches that search.' : 'Choose your region first.'}
          options={units}
          value={fields.administrativeUnitId}
          onValueChange={(unitId) => change({ type: 'unitChosen', unitId })}
          disabled={locked || !lists || !fields.region}
          testID="registration-district"
        />
        {lists && fields.region !== '' && units.length === 0 && (
          <LocationsMissing
            text="No locations are available in this region. Try loading them again."
            onReload={onReload}
            disabled={locked}
            retryID="registration-empty-geo-retry"
          />
        )}
        {errors.administrativeUnitId && <InlineAlert tone="alert">{errors.administrativeUnitId}</InlineAlert>}
      </Stack>
    </>
  );
}

function unitPlaceholder(region: string, strict: boolean): string {
  // The district select is disabled in this case, so its placeholder has to say what comes first.
  if (!region) return 'Choose your region first';
  return strict ? 'Choose your district or city' : 'Search your district or city';
}
