/*
 * Checks the details of a new person one after the other and adds an account once all of them
 * pass. The first problem ends the work by throwing, so the client hears of one field at a time.
 * The email and the app come from the caller beside the body.
 */
import { type Account, account, accountsIn } from '../records/account';
import type { AppKey } from '../records/appKey';
import { newId } from '../records/newId';
import { UNITS } from '../records/places';
import { securityEvent } from '../records/securityEvent';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { invitationCode } from './invitationCode';
import { phoneNumber } from './phoneNumber';

const ADULT = 18;

/**
 * The return type never tells TypeScript that the code after a call is not reached, which is why
 * unit counts as defined below its check.
 */
function refuse(field: string, message: string): never {
  throw new Refusal(400, message, { field });
}

function birthDate(world: World, value: string): string {
  const date = new Date(`${value}T00:00:00Z`);
  // A day that the calendar lacks, such as 31 April, reads as a day of the next month.
  if (Number.isNaN(date.getTime()) || !date.toISOString().startsWith(value)) {
    refuse('dateOfBirth', 'Choose a valid date of birth.');
  }
  // Moves the date to the 18th birthday, which may not lie ahead: born on 2008-05-10, a person
  // passes from 2026-05-10, 00:00 UTC. The text returned below is still the date of birth.
  date.setUTCFullYear(date.getUTCFullYear() + ADULT);
  if (date.getTime() > world.now()) refuse('dateOfBirth', 'You must be 18 or older to create a Marevo account.');
  return value;
}

interface SignUp {
  body: Record<string, unknown>;
  app: AppKey;
  email: string;
}

/** Checks what a new person sent and opens the account; a refusal names the field. */
export function newAccount(world: World, { body, app, email }: SignUp): Account {
  const fullName = text(body.fullName).replace(/\s+/g, ' ');
  if (fullName.length < 2) refuse('fullName', 'Enter your full name.');
  const dateOfBirth = birthDate(world, text(body.dateOfBirth));
  const phone = phoneNumber(text(body.phoneNumber), 'phoneNumber');
  const units = UNITS.filter(({ region }) => region === body.region);
  if (units.length === 0) refuse('region', 'Choose your region.');
  // Searched among the units of the chosen region only, so a district of another region is
  // refused.
  const unit = units.find(({ unitId }) => unitId === body.administrativeUnitId);
  if (!unit) refuse('administrativeUnitId', 'Choose your district or city.');
  invitationCode(world, body.invitationCode);

  const created = account({
    fullName,
    dateOfBirth,
    phoneNumber: phone,
    region: unit.region,
    administrativeUnitId: unit.unitId,
    email,
    actors: [{ type: app, id: newId(app === 'MAREVO_AGENT' ? 'agent' : app.toLowerCase()) }],
    events: [securityEvent({ type: 'ACCOUNT_CREATED', at: world.timeIn(0) })],
  });
  // Comes last, so a refusal above leaves no account behind.
  accountsIn(world).push(created);
  return created;
}
