import { Button, ConfirmButton, formatDate, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { extendAgreement, reportStockProblem } from '../../api/calls/instalments';
import type { InstalmentAgreementsPage, MerchantInstalmentAgreement } from '../../records/Instalments';
import { useCardWrites } from '../../session/useCardWrites';
import { extraDaysDeadline } from '../extraDaysDeadline';
import { FailedChange } from '../FailedChange';
import type { Live } from '../useLive';
import { type AgreementSide, agreementRules } from './agreementRules';

export interface AgreementPart {
  agreement: MerchantInstalmentAgreement;
  side: AgreementSide;
  /** The page that it stands on. */
  live: Live<InstalmentAgreementsPage>;
}

/** What a shop can do for a buyer who pays bit by bit: give more time, or say that the goods are gone. */
export function ManageAgreement({ agreement, side, live }: AgreementPart) {
  const { id, version, items } = agreement;
  const [days, setDays] = useState<string>();
  const work = useCardWrites({ record: ['instalment-agreement', id], query: live.query });
  const { canExtend, canReport } = agreementRules(agreement, side);
  const locked = !live.ready || work.busy;
  const next = extraDaysDeadline(agreement, days ?? '');
  const about = items[0]?.name;

  const change = (
    name: string,
    sends: unknown,
    send: () => Promise<unknown>,
    isDone: (now: MerchantInstalmentAgreement) => boolean,
  ) => {
    const nowIn = ({ agreements }: InstalmentAgreementsPage) => agreements.find((one) => one.id === id);
    return work.write({
      name,
      sends,
      send,
      isDone: (page) => {
        const now = nowIn(page);
        return now !== undefined && isDone(now);
      },
      isAsSeen: (page) => nowIn(page)?.version === version,
      onDone: () => setDays(undefined),
    });
  };
  const extend = (deadlineAt: number) =>
    change(
      'extend',
      deadlineAt,
      () => extendAgreement(id, { expectedVersion: version, deadlineAt }),
      (now) => Date.parse(now.deadline ?? '') === deadlineAt,
    );
  const report = () =>
    change(
      'stock-problem',
      'stock problem',
      () => reportStockProblem(id, version),
      (now) => now.stockProblem,
    );

  return (
    <>
      {canExtend && (
        <Button
          block
          variant="secondary"
          about={about}
          expanded={days !== undefined}
          disabled={locked}
          onPress={() => setDays(days === undefined ? '' : undefined)}
        >
          {days === undefined ? 'Give more time' : 'Close'}
        </Button>
      )}
      {canExtend && days !== undefined && (
        <>
          <TextInput
            label="Extra days"
            inputMode="numeric"
            value={days}
            editable={!locked}
            helperText={next ? `New date: ${formatDate(next, 'Africa/Kampala')}` : LIMITS}
            onChangeText={setDays}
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

const LIMITS = 'More time can be given until 7 days after the last day, and to at most 365 days from the start.';
