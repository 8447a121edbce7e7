/*
 * Offers the changes a shop can make to one agreement: a later deadline, or a report that the item
 * cannot be supplied. agreementRules says which of them are open, and both go through `change`,
 * which adds the checks against the page of agreements. They share one useCardWrites, so a running
 * one locks the other and a failure of either shows in the same place.
 */
import { Button, ConfirmButton, formatDeadline, TextInput } from '@marevo/ui';
import { type SentForm, useKeptForm } from '@marevo/ui/writes';
import { extendAgreement, reportStockProblem } from '../../api/calls/instalments';
import { accountKey } from '../../api/clientSession';
import type { InstalmentAgreementsPage, MerchantInstalmentAgreement } from '../../records/Instalments';
import { useCardWrites } from '../../session/useCardWrites';
import { extraDaysDeadline } from '../extraDaysDeadline';
import { FailedChange } from '../FailedChange';
import type { Live } from '../useLive';
import { type AgreementSide, agreementRules } from './agreementRules';

export interface AgreementPart {
  agreement: MerchantInstalmentAgreement;
  side: AgreementSide;
  /** The page of agreements on which this one stands. */
  live: Live<InstalmentAgreementsPage>;
}

/**
 * isDone judges a single agreement here; `change` wraps it, because the query answers with a whole
 * page.
 */
interface Change {
  name: string;
  sends: unknown;
  form?: SentForm;
  send: () => Promise<unknown>;
  isDone: (now: MerchantInstalmentAgreement) => boolean;
}

/** What a shop can do for a buyer who pays bit by bit: give more time, or say that the goods are gone. */
export function ManageAgreement({ agreement, side, live }: AgreementPart) {
  const { id, version, items } = agreement;
  // The agreement's id is part of the key, so that the days typed on one card do not turn up on
  // another.
  const form = useKeptForm([accountKey('more time'), id], { days: '' });
  const { days } = form.values;
  const work = useCardWrites({ record: ['instalment-agreement', id], query: live.query });
  const { canExtend, canReport } = agreementRules(agreement, side);
  const locked = !live.ready || work.busy;
  // The new deadline in milliseconds, or null if the typed days give no date that is allowed. With
  // null the field shows LIMITS and the save button stays shut.
  const next = extraDaysDeadline(agreement, days);
  const about = items[0]?.name;

  const change = ({ isDone, ...action }: Change) => {
    const nowIn = ({ agreements }: InstalmentAgreementsPage) => agreements.find((one) => one.id === id);
    return work.write({
      ...action,
      // An agreement that is no longer on the page proves nothing, so it does not count as
      // changed.
      isDone: (page) => {
        const now = nowIn(page);
        return now !== undefined && isDone(now);
      },
      // For an agreement that has left the page this compares undefined with the version, so it
      // does not count as unchanged either.
      isAsSeen: (page) => nowIn(page)?.version === version,
      isFinal: true,
    });
  };
  const extend = (deadlineAt: number) =>
    change({
      name: 'extend',
      sends: deadlineAt,
      form,
      // Sends the version of the render in which the button was pressed; no later one is put in
      // its place.
      send: () => extendAgreement(id, { expectedVersion: version, deadlineAt }),
      // Compares moments and not texts: 09:00Z and 12:00+03:00 on the same day are equal once
      // parsed.
      isDone: (now) => Date.parse(now.deadline ?? '') === deadlineAt,
    });
  const report = () =>
    change({
      name: 'stock-problem',
      sends: 'stock problem',
      send: () => reportStockProblem(id, version),
      isDone: (now) => now.stockProblem,
    });

  return (
    <>
      {canExtend && (
        <Button
          block
          variant="secondary"
          about={about}
          expanded={form.isOpen}
          disabled={locked}
          onPress={form.isOpen ? form.clear : form.open}
        >
          {form.isOpen ? 'Close' : 'Give more time'}
        </Button>
      )}
      {canExtend && form.isOpen && (
        <>
          <TextInput
            label="Extra days"
            inputMode="numeric"
            value={days}
            editable={!locked}
            helperText={next ? `New date: ${formatDeadline(next)}` : LIMITS}
            onChangeText={(typed) => form.change({ days: typed })}
          />
          <Button
            block
            disabled={locked || next === null}
            loading={work.running === 'extend'}
            onPress={() => next && void extend(next)}
          >
            Save new date
          </Button>
        </>
      )}
      {canReport && (
        <ConfirmButton
          block
          variant="secondary"
          about={about}
          disabled={locked}
          loading={work.running === 'stock-problem'}
          confirm={{
            title: 'Item unavailable?',
            body: 'Tell Marevo the item cannot be supplied. The buyer can choose another seller or ask for a refund.',
            confirmLabel: 'Report unavailable',
          }}
          onPress={() => void report()}
        >
          I cannot supply this item
        </ConfirmButton>
      )}
      <FailedChange work={work} live={live} check="Check latest payments" />
    </>
  );
}

/**
 * Stands in the field's help whenever extraDaysDeadline gives no date, so it has to change
 * together with the limits used there. It may be defined below the component because it is read
 * only during rendering, after the module has run.
 */
const LIMITS = 'More time can be given until 7 days after the last day, and to at most 365 days from the start.';
