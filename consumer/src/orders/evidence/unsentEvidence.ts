import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import type { Evidence } from './usePicking';

/** Photos and videos that have not arrived, or not yet. They outlive the screen, so that nobody has to take them again. */
class UnsentEvidence extends ViewStore<{ files: readonly Evidence[]; hasRefused: boolean }> {
  constructor() {
    super({ files: [], hasRefused: false });
  }

  keep = (one: Evidence) => {
    if (!this.view.files.includes(one)) this.show({ files: [...this.view.files, one] });
  };

  drop = (one: Evidence) => this.show({ files: this.view.files.filter((other) => other !== one) });

  /** Drops a file that the server will never take. */
  refuse = (one: Evidence) => {
    this.drop(one);
    this.show({ hasRefused: true });
  };
}

const stores = perSignIn(() => new UnsentEvidence());

/** `record` names what the files are for, such as `dispute d1`. */
export const unsentEvidence = (record: string) => stores(accountKey(record));
