import type { SignupGrant } from '../googleSignInOutcome';
import { type BirthDateParts, birthDateParts } from './birthDate';
import type { RegistrationDetails } from './registrationDetails';

/** The server uses the same names when it refuses a field. */
export interface SignUpFields {
  fullName: string;
  dateOfBirth: BirthDateParts;
  phoneNumber: string;
  region: string;
  administrativeUnitId: string;
  invitationCode: string;
}

export type SignUpErrors = { [Field in keyof SignUpFields]?: string };

export interface SignUpState {
  /** The pass through Google that the form can be sent with. */
  googleSignupToken: string;
  fields: SignUpFields;
  errors: SignUpErrors;
  problem?: SignUpProblem;
  /** Set while the answer is awaited, and after a success until the host takes over. */
  sending: boolean;
}

export interface SignUpProblem {
  text: string;
  /** The details that were sent, if the user has to pass Google again to go on. The form is closed then. */
  recovery?: RegistrationDetails;
  /** The user needs another Google account; the form stays open. */
  otherAccount?: boolean;
}

export type SignUpChange =
  | { type: 'typed'; field: 'fullName' | 'phoneNumber' | 'invitationCode'; text: string }
  | { type: 'dateChosen'; part: Partial<BirthDateParts> }
  | { type: 'regionChosen'; region: string }
  | { type: 'unitChosen'; unitId: string }
  | { type: 'locationsDropped' }
  | { type: 'refused'; errors: SignUpErrors }
  | { type: 'sent' }
  | { type: 'failed'; problem: SignUpProblem }
  | { type: 'googlePassed'; google: SignupGrant };

export function newSignUp(google: SignupGrant, draft?: RegistrationDetails): SignUpState {
  const fields = {
    fullName: draft?.fullName ?? google.fullName ?? '',
    dateOfBirth: birthDateParts(draft?.dateOfBirth),
    phoneNumber: draft?.phoneNumber ?? '',
    region: draft?.region ?? '',
    administrativeUnitId: draft?.administrativeUnitId ?? '',
    invitationCode: draft?.invitationCode ?? '',
  };
  return { googleSignupToken: google.googleSignupToken, fields, errors: {}, sending: false };
}

export const isLocked = ({ sending, problem }: SignUpState) => sending || problem?.recovery !== undefined;

export function changeSignUp(form: SignUpState, change: SignUpChange, strict: boolean): SignUpState {
  switch (change.type) {
    case 'sent':
      return { ...form, errors: {}, problem: undefined, sending: true };
    case 'failed':
      return { ...form, problem: change.problem, sending: false };
    case 'refused':
      return { ...form, errors: change.errors, problem: undefined, sending: false };
    case 'googlePassed':
      return passGoogle(form, change.google);
    default:
      return isLocked(form) ? form : edit(form, change, strict);
  }
}

/** The user may leave the form and come back with another pass through Google. What they typed stays. */
function passGoogle(form: SignUpState, { googleSignupToken, fullName }: SignupGrant): SignUpState {
  const problem = googleSignupToken === form.googleSignupToken ? form.problem : undefined;
  const fields = { ...form.fields, fullName: form.fields.fullName || (fullName ?? '') };
  return { ...form, googleSignupToken, fields, problem };
}

type Edit = Extract<
  SignUpChange,
  { type: 'typed' | 'dateChosen' | 'regionChosen' | 'unitChosen' | 'locationsDropped' }
>;

function edit(form: SignUpState, change: Edit, strict: boolean): SignUpState {
  const { fields } = form;
  switch (change.type) {
    case 'typed':
      return put(form, { [change.field]: change.text }, [change.field]);
    case 'dateChosen':
      return put(form, { dateOfBirth: { ...fields.dateOfBirth, ...change.part } }, ['dateOfBirth']);
    case 'regionChosen':
      if (strict && change.region === fields.region) return form;
      return put(form, { region: change.region, administrativeUnitId: '' }, ['region', 'administrativeUnitId']);
    case 'unitChosen':
      return put(form, { administrativeUnitId: change.unitId }, ['administrativeUnitId']);
    case 'locationsDropped':
      return put(form, { region: '', administrativeUnitId: '' }, ['region', 'administrativeUnitId']);
  }
}

function put(form: SignUpState, fields: Partial<SignUpFields>, mended: (keyof SignUpFields)[]): SignUpState {
  const errors = { ...form.errors };
  for (const field of mended) delete errors[field];
  return { ...form, fields: { ...form.fields, ...fields }, errors };
}
