import type { ApplicationKind } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { APPLICATION_EXTRA_FIELDS } from '../applicationTables';
import { type FormHold, textOf } from '../fields/useValues';

/** The form of the kinds that ask for little: a few texts, and for Operations a confirmation. */
export function ExtraFields({ kind, values, set }: FormHold & { kind: ApplicationKind }) {
  const isConfirmed = values.applicationConfirmed === true;
  return (
    <Stack>
      {(APPLICATION_EXTRA_FIELDS[kind] ?? []).map(({ name, label }) => (
        <TextInput
          key={name}
          id={`application-${name}`}
          label={label}
          value={textOf(values[name])}
          onChangeText={(text) => set(name, text)}
        />
      ))}
      {kind === 'OPERATOR' && (
        <>
          <ThemedText tone="muted">
            Marevo Operations decides your title and the area you cover. Being approved does not by itself give you
            access to any Operations screen: an administrator grants those separately.
          </ThemedText>
          <Button
            variant={isConfirmed ? 'primary' : 'secondary'}
            onPress={() => set('applicationConfirmed', !isConfirmed)}
          >
            {isConfirmed
              ? 'Confirmed - I am asking to join Operations'
              : 'Confirm: I am asking to join the Marevo Operations workforce'}
          </Button>
        </>
      )}
    </Stack>
  );
}
