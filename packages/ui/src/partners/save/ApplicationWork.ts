import { accountKitConfig } from '../../account/accountKitConfig';
import { FormProblem } from '../../account/FormProblem';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { RequestTimeoutError } from '../../network/networkErrors';
import { inTurn } from '../../offline/inTurn';
import { isOutcomeOpen } from '../../writes/isOutcomeOpen';
import { perOwner } from '../../writes/perOwner';
import { ViewStore } from '../../writes/ViewStore';
import { applicationData } from './applicationData';
import { holds, isSame, withStored } from './savedValues';

interface ApplicationWorkView {
  /** The newest record that is known. */
  application: PartnerApplication;
  /** What the form shows, saved or not. */
  values: FormValues;
  /** The action that has the form to itself. */
  running?: string;
  /** Somebody else has changed the application: the user looks at the form before it is saved again. */
  isChangedElsewhere: boolean;
}

interface Change {
  send: () => Promise<PartnerApplication>;
  /** Whether a record shows the change. `before` is the one that was known when it was asked for. */
  hasArrived: (now: PartnerApplication, before: PartnerApplication) => boolean;
}

const GONE = 'This application is no longer available.';
const GONE_WHILE_EDITED = 'The application is no longer available. Sign in again.';

/**
 * Everything that this phone writes to one application. It outlives the form on screen, so nothing typed is lost on the
 * way out. Writes go out one after another, each on top of the newest version, and a lost answer is looked up first.
 */
export class ApplicationWork extends ViewStore<ApplicationWorkView> {
  /** What the server holds, as the form spells it. */
  private stored: FormValues;
  /** Saves without an answer, the newest first: the server may hold one of them. */
  private unanswered: FormValues[] = [];
  /** Another change had no answer, and the application could not be read since. */
  private isUnclear = false;

  constructor(
    application: PartnerApplication,
    private readonly openForm: (application: PartnerApplication) => FormValues,
  ) {
    super({ application, values: openForm(application), isChangedElsewhere: false });
    this.stored = application.data;
  }

  setValues = (change: (now: FormValues) => FormValues): void => this.show({ values: change(this.view.values) });

  set = (name: string, value: unknown): void => this.setValues((now) => ({ ...now, [name]: value }));

  isUnsaved = (): boolean => this.view.values !== this.stored;

  /** Whether a form that opens should go on with this work. */
  isNeeded = (): boolean => this.isShown() || this.isUnsaved() || this.view.running !== undefined;

  /** Gives the form to one action, from the tap on. */
  async claim<Answer>(name: string, action: () => Promise<Answer>, refusal: string): Promise<Answer> {
    if (this.view.running !== undefined) throw new FormProblem(refusal);
    this.show({ running: name });
    try {
      return await action();
    } finally {
      this.show({ running: undefined });
    }
  }

  /** Takes a record from elsewhere, such as the home's list, if it brings news. */
  take(application: PartnerApplication): void {
    if (application.version > this.view.application.version) this.adopt(application);
  }

  save = (): Promise<void> => inTurn(this, () => this.sendValues());

  saveIfChanged = (): Promise<void> => inTurn(this, () => this.sendChanges());

  /** For what answers something else than the application, such as the sending of a code. */
  ask = <Answer>(call: (applicationId: string) => Promise<Answer>): Promise<Answer> =>
    inTurn(this, async () => {
      await this.sendChanges();
      return call(this.view.application.applicationId);
    });

  /** Saves the form first, so the change never meets an older one. */
  change = (change: Change): Promise<void> =>
    inTurn(this, async () => {
      const before = this.view.application;
      const mayBeDone = this.isUnclear;
      await this.sendChanges();
      if (this.isUnclear) this.adopt(await this.read());
      if (!mayBeDone || !change.hasArrived(this.view.application, before)) await this.sendChange(change);
    });

  /** Drops what was typed since the last save, and takes the server's words. */
  reload = (): Promise<void> =>
    inTurn(this, async () => {
      const application = await this.read(GONE_WHILE_EDITED);
      this.adopt(application);
      this.stored = this.openForm(application);
      this.show({ values: this.stored, isChangedElsewhere: false });
    });

  private sendChanges = async () => {
    if (this.isUnsaved()) await this.sendValues();
  };

  private async sendValues(): Promise<void> {
    const { application, values } = this.view;
    const { applicationId, kind, version } = application;
    this.unanswered.unshift(values);
    try {
      const data = applicationData(kind, values);
      this.adopt(await onboardingApi.update(applicationId, { data, expectedVersion: version }), values);
      this.show({ isChangedElsewhere: false });
    } catch (error) {
      const isKnown = !isOutcomeOpen(error) && !isStale(error);
      if (isKnown) this.unanswered.shift();
      if (isKnown || !(await this.findSave(error))) throw withoutDoubt(error);
      if (this.isUnsaved()) await this.sendValues();
    }
  }

  /** Reads what became of the saves without an answer. Answers false when none has arrived. */
  private async findSave(error: unknown): Promise<boolean> {
    const now = await this.read().catch((failure) => {
      throw failure instanceof FormProblem ? failure : withoutDoubt(error);
    });
    const { application } = this.view;
    if (now.version <= application.version) return false;
    const dataOf = (values: FormValues) => applicationData(application.kind, values);
    const held =
      this.unanswered.find((sent) => holds(now.data, dataOf(sent))) ??
      (isSame(now.data, dataOf(this.stored)) ? this.stored : undefined);
    this.adopt(now, held);
    if (held) return true;
    this.show({ isChangedElsewhere: true });
    throw new FormProblem('Changed meanwhile. Check and save again.');
  }

  private async sendChange({ send, hasArrived }: Change): Promise<void> {
    const before = this.view.application;
    try {
      this.adopt(await send());
    } catch (error) {
      this.isUnclear = isOutcomeOpen(error);
      if (!this.isUnclear && !isStale(error)) throw error;
      const now = await this.read().catch(() => undefined);
      if (now) this.adopt(now);
      if (!now || !hasArrived(now, before)) throw now ? withoutDoubt(error) : error;
    }
  }

  private async read(goneText = GONE): Promise<PartnerApplication> {
    const { applicationId } = this.view.application;
    const found = (await onboardingApi.mine()).find((one) => one.applicationId === applicationId);
    if (!found) throw new FormProblem(goneText);
    this.isUnclear = false;
    return found;
  }

  /** The newest version wins, whatever order the answers come in. */
  private adopt(application: PartnerApplication, sent = this.stored): void {
    const { application: known, values } = this.view;
    if (application.version < known.version) return;
    if (application.version > known.version) this.unanswered = [];
    const news = { sent, stored: application.data };
    this.stored = withStored(sent, news);
    this.show({ application, values: values === sent ? this.stored : withStored(values, news) });
  }
}

/** The server refuses a save on top of an old version. */
const isStale = (error: unknown) =>
  error instanceof Error && 'status' in error && [409, 412].includes(Number(error.status));

/** The application was read: nothing has gone through, or it does no harm to send it again. */
const withoutDoubt = (error: unknown) =>
  error instanceof RequestTimeoutError ? new RequestTimeoutError(false) : error;

const works = perOwner(() => new Map<string, ApplicationWork>());

/** The work on an application. What was typed and not saved is still there when its form opens again. */
export function applicationWork(
  application: PartnerApplication,
  openForm: (application: PartnerApplication) => FormValues = ({ data }) => data,
): ApplicationWork {
  const known = works(accountKitConfig(), '');
  const open = known.get(application.applicationId);
  // A list that was read while the last save was on its way is older than what this phone knows.
  if (open && (open.isNeeded() || open.getView().application.version > application.version)) return open;
  const opened = new ApplicationWork(application, openForm);
  known.set(application.applicationId, opened);
  return opened;
}
