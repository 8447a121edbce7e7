import { Button, failureOf, Grid, LoadError, LoadingSkeleton, lookUp, Row, Section } from '@marevo/ui';
import { MOTOR_NEED_CHOICES, PROPERTY_NEED_CHOICES } from '../professionalWords';
import type { Directory } from './useDirectory';

interface DirectoryNeedsProps {
  directory: Directory;
  isSearchShown: boolean;
  onToggleSearch: () => void;
}

/** What people need most, without the names of professions. */
export function DirectoryNeeds({ directory, isSearchShown, onToggleSearch }: DirectoryNeedsProps) {
  const { filters, taxonomy, chooseNeed, chooseProfession } = directory;
  const isMotors = filters.vertical === 'MOTORS';
  const needs = isMotors ? Object.entries(MOTOR_NEED_CHOICES) : propertyNeeds(directory);
  const more = isMotors ? 'More services & search options' : 'More services & location';
  return (
    <Section title={isMotors ? 'What do you need?' : 'What help do you need?'}>
      {!isMotors && taxonomy.isError && <LoadError compact {...failureOf(taxonomy)} />}
      {!isMotors && taxonomy.isLoading && <LoadingSkeleton rows={3} />}
      <Grid minColumnWidth={isMotors ? 150 : 300} gap={2}>
        {needs.map(([code, text]) => (
          <Button
            key={code}
            block
            variant={code === filters.profession ? 'primary' : 'secondary'}
            selected={code === filters.profession}
            onPress={() => chooseNeed(code)}
          >
            {text}
          </Button>
        ))}
      </Grid>
      <Row wrap gap={2}>
        <Button
          size="sm"
          variant="secondary"
          expanded={isSearchShown}
          trailingIcon={isSearchShown ? 'chevron-up' : 'chevron-down'}
          onPress={onToggleSearch}
        >
          {isSearchShown ? 'Hide search options' : more}
        </Button>
        {filters.profession && (
          <Button size="sm" variant="secondary" onPress={() => chooseProfession()}>
            All services
          </Button>
        )}
      </Row>
    </Section>
  );
}

const propertyNeeds = ({ taxonomy }: Directory): [code: string, text: string][] =>
  (taxonomy.data?.professions ?? []).flatMap(({ code }) => {
    const text = lookUp(PROPERTY_NEED_CHOICES, code);
    return text ? [[code, text]] : [];
  });
