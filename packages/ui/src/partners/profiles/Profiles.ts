import { messageOf } from '../../account/messageOf';
import { inTurn } from '../../offline/inTurn';
import { arrivedAnyway } from '../../writes/answers/arrivedAnyway';
import { ViewStore } from '../../writes/ViewStore';
import type { PartnerProfile } from './partnerProfiles';

interface ProfilesView<Profile> {
  /** Absent until the first answer. A failed read leaves them as they are. */
  profiles?: Profile[];
  /** Why the last read failed. */
  problem?: string;
}

/** The profiles that one screen edits. An older answer never takes the place of a newer one. */
export class Profiles<Profile extends PartnerProfile> extends ViewStore<ProfilesView<Profile>> {
  constructor(private readonly load: () => Promise<Profile[]>) {
    super({});
  }

  /** For the opening of the screen, and for "Try again". */
  open = async (): Promise<void> => {
    this.show({ problem: undefined });
    await this.read().catch((error) => this.show({ problem: messageOf(error) }));
  };

  read = async (): Promise<void> => this.take(await this.load());

  take(profiles: Profile[]): void {
    const newest = (one: Profile) => {
      const known = this.find(one.id);
      return known && known.version > one.version ? known : one;
    };
    this.show({ profiles: profiles.map(newest), problem: undefined });
  }

  find = (id?: string): Profile | undefined => this.view.profiles?.find((one) => one.id === id);

  /** One write after another, since each is made on the version that the one before has left. */
  write = <Answer>(write: () => Promise<Answer>): Promise<Answer> => inTurn(this, write);

  /**
   * Makes a change that has no form, and shows it. If the answer is lost, a read shows whether the change has arrived.
   */
  change = (send: () => Promise<unknown>, isDone: () => boolean): Promise<void> =>
    this.write(async () => {
      try {
        await send();
      } catch (error) {
        await arrivedAnyway(
          error,
          () => this.read().then(isDone),
          () => true,
        );
        return;
      }
      await this.open();
    });
}
