import { useState } from 'react';
import type { FacilityCompanyView } from '../../account/onboarding/companyViews';
import { Select } from '../../controls/inputs/Select';
import { CompanyOwner } from '../fields/CompanyOwner';
import type { CompanyForm } from '../fields/companyForm';
import { FormStage } from '../fields/FormStage';
import { keyOf, withoutEntry } from '../fields/formEntries';
import { textOf } from '../fields/useValues';
import { PickupPointPayout } from './PickupPointPayout';
import { PickupPointReview } from './PickupPointReview';
import { PickupPoints } from './PickupPoints';
import { addPudoFacility, pudoFacilities } from './pudoFacilities';

interface FacilityCompanyFieldsProps extends CompanyForm {
  view?: FacilityCompanyView | null;
  /** 0 to 3, as in `PUDO_STAGE_TITLES`. */
  stage: number;
  /** Returns whether another pickup point may be shown: all that was typed for this one has to be added first. */
  mayLeave: () => Promise<boolean>;
}

/** The longest list that is read. A longer one can be searched. */
const SHORT_LIST = 8;

/** The form of a company with pickup points, one stage at a time and one pickup point at a time. */
export function FacilityCompanyFields({ view, stage, mayLeave, ...form }: FacilityCompanyFieldsProps) {
  const { values, setValues } = form;
  const facilities = pudoFacilities(values);
  const keyAt = (place: number) => facilities[place] && keyOf(facilities[place]);
  /**
   * `turn` goes up with each pickup point shown, and makes the fields afresh: otherwise they would show what belonged
   * to the one before.
   */
  const [chosen, setChosen] = useState({ position: 0, key: keyAt(0), turn: 0 });
  // Found by its key: somebody else may have removed a pickup point above it.
  const held = facilities.findIndex((_, place) => chosen.key !== undefined && keyAt(place) === chosen.key);
  const position = held === -1 ? Math.min(chosen.position, Math.max(facilities.length - 1, 0)) : held;
  const show = (next: number) => setChosen({ position: next, key: keyAt(next), turn: chosen.turn + 1 });
  const facility = facilities[position];
  const isAddition = Boolean(view?.addFacilitiesToOrganizationId);

  const shown = facility && {
    facility,
    position,
    turn: chosen.turn,
    saved: view?.facilities.find(({ key }) => key === facility.key),
  };
  const picker = facilities.length > 1 && (
    <Select
      label="Choose a pickup point"
      searchable={facilities.length > SHORT_LIST}
      options={facilities.map((one, index) => ({
        value: String(index),
        label: `${index + 1}. ${textOf(one.facilityName) || 'New pickup point'}`,
      }))}
      value={String(position)}
      onValueChange={async (next) => {
        if (await mayLeave()) show(Number(next));
      }}
    />
  );

  return (
    <>
      <FormStage visible={stage === 0}>{!isAddition && <CompanyOwner plainPudo form={form} prefix="hco" />}</FormStage>
      {stage === 1 && (
        <PickupPoints
          form={form}
          count={facilities.length}
          picker={picker}
          shown={shown}
          onAdd={async () => {
            if (!(await mayLeave())) return;
            setValues(addPudoFacility);
            show(facilities.length);
          }}
          onRemove={
            facility && facilities.length > (view?.minFacilities ?? 1)
              ? () => {
                  setValues((now) => withoutEntry(now, 'facilities', facility));
                  show(Math.max(position - 1, 0));
                }
              : undefined
          }
        />
      )}
      <FormStage visible={stage === 2}>
        <PickupPointPayout form={form} view={view} isAddition={isAddition} picker={picker} shown={shown} />
      </FormStage>
      {stage === 3 && <PickupPointReview values={values} view={view} isAddition={isAddition} />}
    </>
  );
}
