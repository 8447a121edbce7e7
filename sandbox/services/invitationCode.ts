import { inviteCodesIn } from '../records/inviteCode';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';

/** The typed code as it was given out; empty if none was typed. Refuses an unknown code. */
export function invitationCode(world: World, typed: unknown): string {
  const wanted = text(typed).toUpperCase();
  if (!wanted || inviteCodesIn(world).some(({ code }) => code === wanted)) return wanted;
  const message = 'This invitation code is not valid. Check it, or leave it empty.';
  throw new Refusal(400, message, { field: 'invitationCode' });
}
