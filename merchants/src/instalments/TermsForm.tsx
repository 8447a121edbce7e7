/*
 * Lets a shop edit its terms of paying bit by bit and save them in one request. The typed texts
 * live in useRecordForm, and paymentTerms turns them into the numbers to send. The write gets
 * tests that compare a record read later with what was sent and with the version on screen.
 */
import { AnswerAlert, Button, CountInput, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { SwitchRow } from '@marevo/ui/SwitchRow';
import { holds, type ShownIn, useRecordForm } from '@marevo/ui/writes';
import { type NewInstalmentSettings, saveInstalmentSettings } from '../api/calls/instalments';
import { accountKey } from '../api/clientSession';
import type { InstalmentSettings } from '../records/Instalments';
import { useCardWrites } from '../session/useCardWrites';
import { Choices } from '../shared/Choices';
import { FailedChange } from './FailedChange';
import { paymentTerms, TERMS_LIMITS } from './paymentTerms';
import type { Live } from './useLive';

/**
 * The value is text, like the field, so a chosen preset goes into the form unchanged:
 * preset('%')(20) gives { value: '20', label: '20%' }.
 */
const preset = (unit: string) => (value: number) => ({ value: String(value), label: `${value}${unit}` });

const PERCENTAGES = [10, 20, 30, 50].map(preset('%'));
const DAYS = [7, 30, 90, 180, 365].map(preset(' days'));

/**
 * Tells `holds` where each sent field stands in a record that was read. The expected version is a
 * condition of the request and not one of the terms, so it has no place there.
 */
const SHOWN: ShownIn<InstalmentSettings, NewInstalmentSettings> = {
  enabled: ({ instalment_enabled }) => instalment_enabled,
  initialBps: ({ instalment_initial_bps }) => instalment_initial_bps,
  completionDays: ({ instalment_completion_days }) => instalment_completion_days,
  expectedVersion: null,
};

interface TermsFormProps {
  settings: InstalmentSettings;
  live: Live<InstalmentSettings>;
}

/** The terms, to be changed and saved together. */
export function TermsForm({ settings, live }: TermsFormProps) {
  const saved = { initialBps: settings.instalment_initial_bps, completionDays: settings.instalment_completion_days };
  const version = settings.instalment_settings_version;
  // The record keeps hundredths of a percent: 2000 is shown as "20" and 1250 as "12.5", which is
  // why the field takes decimals. The days may be missing, and without the fallback String would
  // write "null" or "undefined" into the field.
  const form = useRecordForm(
    {
      enabled: settings.instalment_enabled,
      percent: String(saved.initialBps / 100),
      days: String(saved.completionDays ?? ''),
    },
    version,
    [accountKey('payment terms')],
  );
  const work = useCardWrites({ record: ['instalment-settings'], query: live.query });
  const { enabled, percent, days } = form.values;
  // Worked out again on each render from the typed texts, with the saved numbers beside them. A
  // falsy result shuts the save button, shows TERMS_LIMITS and makes `save` return early.
  const terms = paymentTerms(form.values, saved);
  // Holds the fields still during a save too, so that the texts cannot drift away from what was
  // sent.
  const locked = !live.ready || work.busy;

  const save = () => {
    if (!terms) return;
    const sent = { enabled, ...terms, expectedVersion: version };
    void work.write({
      name: 'save',
      sends: { enabled, ...terms },
      form,
      // The terms stay those of the press, while the version is replaced by that of `now` where
      // `write` passes a record.
      send: ({ now = settings }) =>
        saveInstalmentSettings({ ...sent, expectedVersion: now.instalment_settings_version }),
      // Asks whether the record holds the sent terms, whatever its version is.
      isDone: (now) => holds(now, sent, SHOWN),
      isAsSeen: (now) => now.instalment_settings_version === version,
    });
  };

  // Only one message about the state of the form shows at a time: a failed write hides
  // form.notice, and "Saved." needs a form that is not touched.
  return (
    <Stack>
      <InlineAlert>
        Save how customers may pay in future. Pay Bit by Bit is not open for customer payments yet.
      </InlineAlert>
      <SwitchRow
        label="Let customers pay bit by bit"
        on={enabled}
        disabled={locked}
        onChange={(on) => form.change({ enabled: on })}
      />
      <ThemedText tone="muted">
        {enabled ? 'All items use this setting unless you turn it off for an item.' : 'Customers pay in full.'}
      </ThemedText>
      {enabled && (
        <>
          <CountInput
            inputMode="decimal"
            label="First payment (%)"
            value={percent}
            editable={!locked}
            onChangeText={(text) => form.change({ percent: text })}
          />
          <Choices
            options={PERCENTAGES}
            value={percent.trim()}
            disabled={locked}
            onChoose={(value) => form.change({ percent: value })}
          />
          <CountInput
            label="How many days to finish paying?"
            value={days}
            editable={!locked}
            onChangeText={(text) => form.change({ days: text })}
          />
          <Choices
            options={DAYS}
            value={days.trim()}
            disabled={locked}
            onChoose={(value) => form.change({ days: value })}
          />
          <ThemedText tone="muted">
            Hand over the item only when Marevo confirms that payment is complete and the order is ready.
          </ThemedText>
        </>
      )}
      <FailedChange work={work} live={live} check="Check latest setting" />
      {form.notice && !work.failureOf() && <InlineAlert tone="warning">{form.notice}</InlineAlert>}
      <Button block disabled={locked || !terms} loading={work.busy} onPress={save}>
        Save payment terms
      </Button>
      {work.isDone('save') && !form.isTouched && <AnswerAlert tone="success">Saved.</AnswerAlert>}
      {!terms && (
        <ThemedText variant="bodySmall" tone="muted">
          {TERMS_LIMITS}
        </ThemedText>
      )}
    </Stack>
  );
}
