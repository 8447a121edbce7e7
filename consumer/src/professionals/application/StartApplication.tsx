/*
 * Leads through the first three steps: fields, account type, and a profession for each field.
 * Nothing is sent before the button of the third step, which creates one draft for each wanted
 * field that has none yet. The ids are noted as they arrive, so a try that fails halfway can be
 * repeated. `onStarted` is called only once `write` reports success.
 */
import { Button, QueryState, Section, Stack, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { createProfile } from '../../api/calls/professionalProfiles';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { Chips, MultiChips } from '../Chips';
import { FailureNote } from '../FailureNote';
import { heldIn } from '../heldIn';
import { ownProfilesQuery, taxonomyQuery } from '../professionalQueries';
import { useProfileWrites } from '../useProfileWrites';
import { StepFrame } from './StepFrame';

/**
 * The order in which fields are offered and named.
 */
const FIELDS: readonly AssetVertical[] = ['MOTORS', 'PROPERTY'];
/**
 * Also names the profiles in the chooser of the later steps.
 */
export const FIELD_NAME = { MOTORS: 'Motors', PROPERTY: 'Property' };

/**
 * The keys are sent as `account_type`, the values are only shown.
 */
const ACCOUNT_TYPES = {
  INDIVIDUAL: 'Individual professional',
  BUSINESS: 'Registered professional business',
};

interface StartApplicationProps {
  /** The fields that the user came for. */
  chosen: readonly AssetVertical[];
  /** All profiles that the user has already. */
  profiles: readonly ProfessionalApplication[];
  /**
   * Gets the ids in the order of the wanted fields, including drafts from an earlier try.
   */
  onStarted: (ids: string[]) => void;
}

/** Asks what somebody does, and creates a draft for each field. */
export function StartApplication({ chosen, profiles, onStarted }: StartApplicationProps) {
  const [step, setStep] = useState(1);
  // `chosen` is only the starting value. It may name a field that already has a profile; `wanted`
  // drops it.
  const [fields, setFields] = useState(chosen);
  // Undefined when nothing is chosen, which disables Continue in the second step.
  const [accountType, setAccountType] = useState<keyof typeof ACCOUNT_TYPES | undefined>('INDIVIDUAL');
  const [kinds, setKinds] = useState<Partial<Record<AssetVertical, string>>>({});
  /** The drafts so far: a second try creates only those that are missing. */
  const [drafts, setDrafts] = useState<Partial<Record<AssetVertical, string>>>({});
  const { work, write } = useProfileWrites('start');
  const queries = useQueryClient();

  // A draft made here soon turns up in `profiles` too, but must not count as held. Say MOTORS was
  // created as "m" and PROPERTY was refused: both stay wanted, the second try sends only PROPERTY,
  // and "m" is still handed to `onStarted`.
  const held = FIELDS.filter((field) => !drafts[field] && heldIn(profiles, field));
  const wanted = fields.filter((field) => !held.includes(field));

  const start = async () => {
    // A copy that `onArrived` fills while the write runs. The `drafts` of this render never
    // change, so reading them after the await would miss the new ids.
    const created = { ...drafts };
    const isDone = await write({
      name: 'create',
      to: wanted.filter((field) => !created[field]),
      sends: [accountType, kinds],
      isFinal: true,
      send: (field) => createProfile({ vertical: field as AssetVertical, ...choiceFor(field) }),
      // The field had no profile before, or the user could not have chosen it: this must be the new draft.
      isDone: (now, _before, field) => {
        // Both choices must match, so a profile of another profession in this field is not taken
        // for the draft.
        const draft = heldIn(now, field);
        const { kind, account_type } = choiceFor(field);
        return draft?.kind === kind && draft.account_type === account_type;
      },
      // Noted at once: otherwise the next read would make the draft look like a profile that the user had before.
      onArrived: (field, answer) => {
        // Read from the query cache, because the `profiles` of this render may be older than the
        // draft.
        const { profiles: now = [] } = queries.getQueryData(ownProfilesQuery.queryKey) ?? {};
        // The answer may be missing although the draft exists; its id then comes from the profile
        // found for the field.
        created[field as AssetVertical] = answer?.partner_id ?? heldIn(now, field)?.partner_id;
        setDrafts({ ...created });
      },
    });
    // A field without an id is dropped rather than passed on as undefined.
    if (isDone) onStarted(wanted.flatMap((field) => created[field] ?? []));
  };
  // The fallbacks satisfy the types: the buttons let nobody get here without an account type and a
  // profession for each wanted field.
  const choiceFor = (field: string) => ({
    kind: kinds[field as AssetVertical] ?? '',
    account_type: accountType ?? 'INDIVIDUAL',
  });

  return (
    <StepFrame step={step}>
      {step === 1 && (
        <Section
          title="Which field do you work in?"
          description="Choose one or both. Each field gets its own profile, reviewed separately."
        >
          <MultiChips options={FIELDS.filter((field) => !held.includes(field))} value={wanted} onChange={setFields} />
          {held.length > 0 && (
            <ThemedText>
              {`You already have a ${held.map((field) => FIELD_NAME[field]).join(' and ')} profile: manage it from the Professional workspace.`}
            </ThemedText>
          )}
          <Button disabled={wanted.length === 0} onPress={() => setStep(2)}>
            Continue
          </Button>
        </Section>
      )}
      {step === 2 && (
        <Section
          title="Individual or business?"
          description="An individual registers without a company. A registered business can add team members."
        >
          <Chips
            options={['INDIVIDUAL', 'BUSINESS'] as const}
            label={(type) => ACCOUNT_TYPES[type]}
            value={accountType}
            onChange={setAccountType}
          />
          <Button disabled={!accountType} onPress={() => setStep(3)}>
            Continue
          </Button>
        </Section>
      )}
      {step === 3 && (
        <Section title="Your profession">
          {wanted.map((field) => (
            <ProfessionChoice
              key={field}
              field={field}
              value={kinds[field]}
              onChange={(kind) => setKinds({ ...kinds, [field]: kind })}
              disabled={work.busy || !!drafts[field]}
            />
          ))}
          <Button disabled={wanted.some((field) => !kinds[field])} loading={work.busy} onPress={() => void start()}>
            Start my application
          </Button>
          <FailureNote text={work.failureOf()} />
        </Section>
      )}
    </StepFrame>
  );
}

interface ProfessionChoiceProps {
  field: AssetVertical;
  value?: string;
  onChange: (kind?: string) => void;
  /**
   * True while sending, and for good once the field has its draft: a later choice would no longer
   * match what was created.
   */
  disabled: boolean;
}

/**
 * Value, handler and disabled state pass straight to the chips. A profession without a label shows
 * its code.
 */
function ProfessionChoice({ field, ...choice }: ProfessionChoiceProps) {
  // Each field loads its own professions, so one may still be loading or have failed while the
  // other can be used.
  const taxonomy = useQuery(taxonomyQuery(field));
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{`Marevo ${FIELD_NAME[field]}`}</ThemedText>
      <QueryState query={taxonomy} compact>
        {({ professions }) => (
          <Chips
            {...choice}
            options={professions.map(({ code }) => code)}
            label={(kind) => professions.find(({ code }) => code === kind)?.label || kind}
          />
        )}
      </QueryState>
    </Stack>
  );
}
