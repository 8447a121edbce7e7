/*
 * Shows the partner entry with a sandbox world that opens at the first request.
 */
import { PartnerBdpEntry } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { openSandboxWorld } from '../../frame/openSandboxWorld';
import { Sample } from '../../frame/Sample';

type Request = ComponentProps<typeof PartnerBdpEntry>['apiFetch'];

/**
 * Holds the promise and not its result, so requests made while the world is still opening share
 * it. A remount uses it again.
 */
let sandbox: Promise<Request> | undefined;
const askSandbox: Request = async (...call) => {
  sandbox ??= openSandboxWorld('nobody yet');
  return (await sandbox)(...call);
};

export function Page() {
  return (
    <Sample name="Somebody who has not applied yet, in the local platform API">
      <PartnerBdpEntry apiFetch={askSandbox} owner="gallery" label="Invite people to Marevo" />
    </Sample>
  );
}
