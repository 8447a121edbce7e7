import { Button, codeWords, failureOf, LoadError, Row, Section, Stack, TextInput } from '@marevo/ui';
import { AssetAreaPicker } from '../../motorsProperty/AssetAreaPicker';
import { Chips } from '../Chips';
import type { Directory } from './useDirectory';

/** The search by words and place, and all professions with what they specialise in. */
export function DirectorySearch({ directory }: { directory: Directory }) {
  const { filters, filter, chooseProfession, typed, setTyped, taxonomy } = directory;
  const { vertical, profession, specialisation, serviceAreaOnly, available } = filters;
  const professions = taxonomy.data?.professions ?? [];
  const chosen = professions.find(({ code }) => code === profession);
  const pluralOf = (code: string) => professions.find((one) => one.code === code)?.plural || codeWords(code);
  return (
    <Section title="Search">
      <TextInput
        label="Name, profession, specialisation or service"
        value={typed.q}
        onChangeText={(q) => setTyped({ ...typed, q })}
        onSubmitEditing={directory.search}
        returnKeyType="search"
      />
      <Stack gap={2}>
        <AssetAreaPicker
          label="Where do you need help?"
          value={typed.district}
          onChange={(district) => setTyped({ ...typed, district })}
        />
        {typed.district !== '' && (
          <Button size="sm" variant="secondary" onPress={() => setTyped({ ...typed, district: '' })}>
            All places
          </Button>
        )}
      </Stack>
      <Row wrap gap={2}>
        <Switch
          isOn={serviceAreaOnly}
          label="Only those serving this district"
          onPress={() => filter({ serviceAreaOnly: !serviceAreaOnly })}
        />
        <Switch isOn={available} label="Taking new work" onPress={() => filter({ available: !available })} />
      </Row>
      <Button block icon="search" onPress={directory.search}>
        Search
      </Button>
      {/* For property, the needs above are made of the professions, and the failure is told there. */}
      {vertical === 'MOTORS' && taxonomy.isError && <LoadError compact {...failureOf(taxonomy)} />}
      {professions.length > 0 && (
        <Chips
          options={professions.map(({ code }) => code)}
          label={pluralOf}
          value={profession}
          onChange={chooseProfession}
        />
      )}
      {chosen && (
        <Chips
          options={chosen.specialisations ?? []}
          value={specialisation}
          onChange={(code) => filter({ specialisation: code })}
        />
      )}
    </Section>
  );
}

const Switch = ({ isOn = false, label, onPress }: { isOn?: boolean; label: string; onPress: () => void }) => (
  <Button size="sm" variant={isOn ? 'primary' : 'secondary'} selected={isOn} onPress={onPress}>
    {label}
  </Button>
);
