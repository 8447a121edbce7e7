import { accountKitConfig } from '../../account/accountKitConfig';
import { FormProblem } from '../../account/FormProblem';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { inTurn } from '../../offline/inTurn';
import { withoutDoubt } from '../../writes/answers/doubt';
import { isConflict } from '../../writes/answers/isConflict';
import { isOutcomeUnclear } from '../../writes/answers/isOutcomeUnclear';
import { perOwner } from '../../writes/perOwner';
import type { Attempt, RecordWrite } from '../../writes/records/RecordWrite';
import { WriteRunner } from '../../writes/records/WriteRunner';
import { ViewStore } from '../../writes/ViewStore';
import { applicationData } from './applicationData';
import { containsAll, isEmptied, isFilledIn, isSame, withStored } from './savedValues';

interface Outcome {
  error?: string;
  /** The last action went through, and its name begins with "save". */
  isSaved?: boolean;
}

interface ApplicationWorkView {
  /** The newest record that is known. */
  application: PartnerApplication;
  /** What the form shows, saved or not. */
  values: FormValues;
  /** The action that has the form to itself. */
  running?: string;
  /** Somebody else has changed the application: the user looks at the form before it is saved again. */
  isChangedElsewhere: boolean;
  /** What became of the last action. */
  outcome: Outcome;
  /** Photos of papers that have not arrived, by the kind of the paper. */
  unsentPapers: Record<string, string>;
}

type OpenForm = (application: PartnerApplication) => FormValues;

interface Change
  extends Omit<RecordWrite<PartnerApplication, PartnerApplication>, 'prepare' | 'read' | 'send' | 'onDone'> {
  send: (attempt: Attempt<PartnerApplication>) => Promise<PartnerApplication>;
}

const CHANGED = 'Changed meanwhile. Check and save again.';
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
  private readonly changes = new WriteRunner();
  /** An action ended while its form was not on screen. */
  private isUnseen = false;

  constructor(
    application: PartnerApplication,
    private openForm: OpenForm,
  ) {
    super({ application, values: openForm(application), isChangedElsewhere: false, outcome: {}, unsentPapers: {} });
    this.stored = application.data;
  }

  setValues = (change: (now: FormValues) => FormValues): void => {
    const { values, outcome } = this.view;
    const next = change(values);
    // The form has filled in a country by itself, and nobody has typed yet: the country goes out with the first word.
    if (!this.isUnsaved() && isFilledIn(next, values)) this.stored = next;
    // "Saved." goes for good with the next word that is typed. It does not come back each time the form saves itself.
    this.show({ values: next, outcome: outcome.isSaved && next !== this.stored ? {} : outcome });
  };

  set = (name: string, value: unknown): void => this.setValues((now) => ({ ...now, [name]: value }));

  isUnsaved = (): boolean => this.view.values !== this.stored;

  /** Whether a form that opens should go on with this work. */
  isNeeded = (): boolean =>
    this.isShown() ||
    this.isUnsaved() ||
    this.isUnseen ||
    this.view.running !== undefined ||
    this.changes.isUnclear() ||
    Object.keys(this.view.unsentPapers).length > 0;

  /** The application has another form now, such as a registration that came back. What was typed stays. */
  openAs(openForm: OpenForm): void {
    if (openForm === this.openForm) return;
    this.openForm = openForm;
    const { application, values } = this.view;
    // Changes the view without drawing anything anew: the form that asks for it is just being made.
    this.view = { ...this.view, values: openForm({ ...application, data: values }) };
  }

  /** Tells what became of an action, also to a user who comes back later. */
  tell = (outcome: Outcome): void => {
    this.isUnseen = !this.isShown();
    this.show({ outcome });
  };

  keepPaper = (kind: string, photo: string | undefined): void => {
    const { [kind]: _, ...others } = this.view.unsentPapers;
    this.show({ unsentPapers: photo === undefined ? others : { ...others, [kind]: photo } });
  };

  protected override onShown(): void {
    this.isUnseen = false;
  }

  protected override onHidden(): void {
    // Waits a moment: the card of an application that was just sent takes the place of its form, and still tells the
    // outcome.
    setTimeout(() => {
      if (!this.isShown() && !this.isUnseen) this.show({ outcome: {} });
    });
  }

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
    if (application.version > this.view.application.version) this.adopt(application, this.arrivedIn(application));
  }

  save = (): Promise<void> => inTurn(this, () => this.sendValues());

  saveIfChanged = (): Promise<void> => {
    const { isChangedElsewhere: isSeen } = this.view;
    return inTurn(this, async () => {
      // The save before this one has found somebody else's change, which the user had not seen when this one was asked
      // for.
      if (this.view.isChangedElsewhere && !isSeen) throw new FormProblem(CHANGED);
      await this.sendChanges();
    });
  };

  /** For calls that do not return the application, such as the sending of a code. */
  ask = <Answer>(call: (applicationId: string) => Promise<Answer>): Promise<Answer> =>
    inTurn(this, async () => {
      await this.sendChanges();
      return call(this.view.application.applicationId);
    });

  /** Saves the form first, so that the server never makes the change on older values. */
  change = (change: Change): Promise<void> =>
    inTurn(this, async () => {
      await this.changes.run({
        ...change,
        prepare: this.sendChanges,
        send: async (attempt) => {
          const application = await change.send(attempt);
          this.adopt(application);
          return application;
        },
        read: async () => {
          const application = await this.read();
          this.adopt(application);
          return application;
        },
      });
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
      const isKnown = !isOutcomeUnclear(error) && !isConflict(error);
      if (isKnown) this.unanswered.shift();
      if (isKnown || !(await this.findSave(error))) throw withoutDoubt(error);
      this.show({ isChangedElsewhere: false });
      if (this.isUnsaved()) await this.sendValues();
    }
  }

  /** Reads what became of the saves without an answer. Returns false if none has arrived. */
  private async findSave(error: unknown): Promise<boolean> {
    const now = await this.read().catch((failure) => {
      throw failure instanceof FormProblem ? failure : withoutDoubt(error);
    });
    const { kind, version } = this.view.application;
    if (now.version <= version) return false;
    const held =
      this.arrivedIn(now) ?? (isSame(now.data, applicationData(kind, this.stored)) ? this.stored : undefined);
    this.adopt(now, held);
    if (held) return true;
    this.show({ isChangedElsewhere: true });
    throw new FormProblem(CHANGED);
  }

  /** The save without an answer that has arrived, as this record shows. */
  private arrivedIn({ kind, data }: PartnerApplication): FormValues | undefined {
    const dataOf = (values: FormValues) => applicationData(kind, values);
    return this.unanswered.find((values, place) => {
      const sent = dataOf(values);
      const earlier = [...this.unanswered.slice(place + 1), this.stored];
      return containsAll(data, sent) && earlier.every((one) => isEmptied(data, { sent, before: dataOf(one) }));
    });
  }

  private async read(goneText = GONE): Promise<PartnerApplication> {
    const { applicationId } = this.view.application;
    const found = (await onboardingApi.mine()).find((one) => one.applicationId === applicationId);
    if (!found) throw new FormProblem(goneText);
    return found;
  }

  /** The newest version wins, whatever order the answers come in. */
  private adopt(application: PartnerApplication, sent = this.stored): void {
    const { application: known, values } = this.view;
    if (application.version < known.version) return;
    const news = { sent, stored: application.data, tried: this.unanswered };
    if (application.version > known.version) this.unanswered = [];
    this.stored = withStored(sent, news);
    this.show({ application, values: values === sent ? this.stored : withStored(values, news) });
  }
}

const works = perOwner(() => new Map<string, ApplicationWork>());

const plainForm: OpenForm = ({ data }) => data;

/** The work on an application. What was typed and not saved is still there when its form opens again. */
export function applicationWork(application: PartnerApplication, openForm: OpenForm = plainForm): ApplicationWork {
  const known = works(accountKitConfig(), '');
  const open = known.get(application.applicationId);
  // A list that was read while the last save was on its way is older than what this phone knows.
  if (open && (open.isNeeded() || open.getView().application.version > application.version)) {
    open.openAs(openForm);
    return open;
  }
  const opened = new ApplicationWork(application, openForm);
  known.set(application.applicationId, opened);
  return opened;
}
