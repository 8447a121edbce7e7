/*
 * Shows the invite code field on an account kit for MERCHANT whose answers resolve to undefined.
 */
import { InviteCodeField } from '@marevo/ui';
import { useSampleAccountKit } from '../../frame/AccountSample';
import { Sample } from '../../frame/Sample';

export function Page() {
  useSampleAccountKit(() => Promise.resolve(), 'MERCHANT');
  return (
    <Sample name="While signing up">
      <InviteCodeField />
    </Sample>
  );
}
