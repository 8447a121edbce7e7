/*
 * Drives the master form through its moves and checks what the applicant keeps when the
 * application changes elsewhere. The form opens from version 3 and the reducer folds the moves
 * over it; results are read from its details or through the functions that name newer details and
 * the version to save. The last test needs no form: it compares sent details with held ones.
 */
import type { AgentApplication } from '../standing/AgentMe';
import {
  changeMasterForm,
  hasDetails,
  type MasterFormMove,
  newerDetails,
  openMasterForm,
  versionToSave,
} from './masterForm';

const application = (version: number, details: AgentApplication['details']): AgentApplication => ({
  workspace: 'MASTER',
  status: 'DRAFT',
  details,
  version,
});
/**
 * The key "other" is no detail of the form, so it is dropped on opening and missing from the
 * details expected below.
 */
const stored = application(3, { legalName: 'Akello Ltd', cityId: 'kampala', wardIds: ['bukoto'], other: 1 });
const type = (text: string): MasterFormMove => ({ type: 'type', field: 'contactPhone', text });
const change = (...moves: MasterFormMove[]) => moves.reduce(changeMasterForm, openMasterForm(stored));
const ward = (ward_id: string, city_id = 'kampala') => ({ ward_id, name: ward_id, city: { city_id, name: city_id } });

it('keeps the wards of one city, each once', () => {
  const picked = change(
    { type: 'pickWard', ward: ward('kisenyi') },
    { type: 'pickWard', ward: ward('bukoto') },
    { type: 'pickWard', ward: ward('bugembe', 'jinja') },
  );
  // bukoto was stored already and gains only a name; bugembe lies in jinja while the form is at
  // kampala, so that move changes nothing.
  expect(picked.details).toEqual({ legalName: 'Akello Ltd', cityId: 'kampala', wardIds: ['bukoto', 'kisenyi'] });
  expect(changeMasterForm(picked, { type: 'chooseCity', cityId: 'kampala' })).toBe(picked);
  const moved = changeMasterForm(picked, { type: 'chooseCity', cityId: 'jinja' });
  expect(moved).toMatchObject({ details: { cityId: 'jinja', wardIds: [] }, wardNames: {} });
});

it.each([
  ['nothing but a note by Marevo', stored.details, 4],
  ['what was typed here: a save whose answer was lost', { ...stored.details, contactPhone: '0772' }, 4],
  ['other details', { ...stored.details, contactPhone: '0700' }, 3],
])('names the version that its details build on after %s', (_, details, version) => {
  const form = change(type('0772'));
  // The version is found by trying a read move whose form is then dropped. 0700 differs from both
  // the absent stored phone and the typed 0772, so the source stays at 3; in the other rows
  // nothing clashes and 4 is named.
  expect(versionToSave(form, application(4, details))).toBe(version);
  expect(versionToSave(form, undefined)).toBeNull();
});

it('offers details that were changed elsewhere, and keeps the rest of what was typed', () => {
  const elsewhere = application(5, { ...stored.details, legalName: 'Akello & Sons', cityId: 'jinja', wardIds: [] });
  const form = change(type('0772'), { type: 'read', application: elsewhere });
  expect(newerDetails(form)).toEqual(['Registered business name', 'City', 'Wards']);

  const taken = changeMasterForm(form, { type: 'takeNewer' });
  const { legalName, cityId, wardIds } = elsewhere.details;
  // The phone is as absent elsewhere as it was at the start, so it does not count as changed there
  // and the typed one survives.
  expect(taken.details).toEqual({ contactPhone: '0772', legalName, cityId, wardIds });
  const kept = changeMasterForm(form, { type: 'keepMine' });
  expect(kept.details).toEqual(form.details);
  expect([taken, kept].map((one) => [newerDetails(one), versionToSave(one, elsewhere)])).toEqual([
    [[], 5],
    [[], 5],
  ]);
});

// Ward lists are sorted before they are compared, so b, a equals a, b; agreements are compared as
// text, so 1.10 differs from 1.1.
it.each([
  ['tidied by the server', { contactPhone: '+256772345678', wardIds: ['b', 'a'] }, true],
  ['with another number', { contactPhone: '+256772345679' }, false],
  ['without a ward', { wardIds: ['a'] }, false],
  ['with another agreement', { agreementVersion: '1.1' }, false],
])('knows the details that were sent: %s', (_, difference, isSame) => {
  const sent = {
    contactPhone: '0772 345 678',
    legalName: 'Akello Ltd ',
    wardIds: ['a', 'b'],
    agreementVersion: '1.10',
  };
  const held = { ...sent, legalName: 'Akello Ltd', ...difference };
  expect(hasDetails(application(4, held), sent)).toBe(isSame);
});
