import { type SentForm, useRecordForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { changeProfile, submitProfile } from '../../api/calls/professionalProfiles';
import { accountKey } from '../../api/clientSession';
import type { ProfessionalService } from '../../records/assets/AssetProfessional';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { taxonomyQuery } from '../professionalQueries';
import { holdsChanges, profileIn, useProfileWrites } from '../useProfileWrites';
import {
  type ApplicationForm,
  FIRST_SAVED_STEP,
  formOf,
  savedForm,
  stepChanges,
  stepFields,
  stepOf,
} from './applicationSteps';

export interface EditApplicationProps {
  /** The ids of the profiles, in the order in which they were created. */
  ids: string[];
  profiles: [ProfessionalApplication, ...ProfessionalApplication[]];
  /** True if the user comes back to a profile, false if it was just created. */
  isResumed: boolean;
}

/** The steps that complete the profiles of an application: what was typed, and what is saved of it. */
export function useEditApplication({ ids, profiles, isResumed }: EditApplicationProps) {
  const [first] = profiles;
  const [step, setStep] = useState(isResumed ? stepOf(first) : FIRST_SAVED_STEP);
  const base = isResumed ? formOf(first) : savedForm(profiles);
  const form = useRecordForm<ApplicationForm>(base, JSON.stringify(base), [accountKey('profile'), ...ids]);
  const [chosen, setChosen] = useState<string>();
  const current = profiles.find(({ partner_id }) => partner_id === chosen) ?? first;
  const { partner_id: currentId } = current;
  const taxonomy = useQuery(taxonomyQuery(current.vertical));
  const { work, write } = useProfileWrites(ids.join());

  const goTo = (next: number) => {
    work.forgetOutcome();
    setStep(next);
  };

  const save = () => {
    const next = step + 1;
    const changesOf = (id: string) => ({ ...stepChanges(step, form.values, id), draft_step: next });
    return write({
      name: 'save',
      to: ids,
      sends: ids.map(changesOf),
      form: form.part(...stepFields(step, ids)),
      send: (id) => changeProfile(id, changesOf(id)),
      isDone: (now, _before, id) => holdsChanges(profileIn(now, id), changesOf(id)),
      close: () => goTo(next),
    });
  };

  /** Saves a list after one entry was added or removed. The next change builds on what was sent or read last. */
  const saveList = <Field extends 'specialisations' | 'services'>(
    field: Field,
    list: NonNullable<ProfessionalApplication[Field]>,
    service?: SentForm,
  ) => {
    const seen = JSON.stringify(current[field] ?? []);
    return write({
      name: field,
      to: [currentId],
      sends: list,
      // If the first try arrived, the user must see its list before another one is sent.
      isFinal: true,
      send: (id) => changeProfile(id, { [field]: list }),
      isDone: (now) => listText(profileIn(now, currentId)?.[field] ?? []) === listText(list),
      isAsSeen: (now) => JSON.stringify(profileIn(now, currentId)?.[field] ?? []) === seen,
      result: { [field]: list },
      form: service,
    });
  };

  const submit = () =>
    write({
      name: 'submit',
      sends: 'SUBMIT',
      to: ids,
      send: submitProfile,
      isDone: (now, _before, id) => ['SUBMITTED', 'UNDER_REVIEW'].includes(profileIn(now, id)?.state ?? ''),
    });

  return {
    ids,
    profiles,
    current,
    choose: setChosen,
    taxonomy,
    profession: taxonomy.data?.professions.find(({ code }) => code === current.kind),
    step,
    back: () => goTo(step - 1),
    form: form.values,
    edit: form.change,
    isTouched: form.isTouched,
    forgetTyped: form.clear,
    work,
    write,
    save,
    saveList,
    submit,
  };
}

/** A list as text, to be compared: the server may add to a service, and write its price as a number. */
const listText = (list: readonly (string | ProfessionalService)[]) =>
  JSON.stringify(
    list.map((one) =>
      typeof one === 'string' ? one : [one.name.trim(), one.description?.trim() || '', Number(one.price) || 0],
    ),
  );

export type Application = ReturnType<typeof useEditApplication>;
