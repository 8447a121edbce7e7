import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';
import type { BuildIntake, HandoverParcel } from './handover';
import { BUILD_INTAKE_FLAG_LABEL, labelOf, PARCEL_STATUS_LABEL } from './handoverLabels';

/** What a parcel holds and where it is. */
export const ParcelLine = ({ parcel }: { parcel: HandoverParcel }) => (
  <Stack gap={1}>
    <ThemedText variant="subheading">{`${parcel.merchant} · Ref ${parcel.leg_reference_code}`}</ThemedText>
    <ThemedText variant="caption" tone="muted">
      {`${parcel.items.map(({ quantity, name }) => `${quantity}× ${name}`).join(', ')} · ${labelOf(PARCEL_STATUS_LABEL, parcel.status)}`}
    </ThemedText>
    {parcel.build_intake && <Load intake={parcel.build_intake} />}
  </Stack>
);

function Load({ intake: { weightKg, longestCm, heaviestKg, flags, refusal } }: { intake: BuildIntake }) {
  const labels = flags.map((flag) => labelOf(BUILD_INTAKE_FLAG_LABEL, flag, '')).filter(Boolean);
  return (
    <Stack gap={1}>
      <ThemedText variant="label">Building materials · whole parcel</ThemedText>
      <ThemedText variant="bodySmall">
        {`Weight: ${measure(weightKg, 'kg')} · Longest item: ${measure(longestCm, 'cm')}`}
      </ThemedText>
      {heaviestKg != null && (
        <ThemedText variant="bodySmall">{`Heaviest item: ${measure(heaviestKg, 'kg')}`}</ThemedText>
      )}
      {labels.map((label) => (
        <ThemedText key={label} variant="label">
          {label}
        </ThemedText>
      ))}
      {refusal ? (
        <InlineAlert tone="alert">{refusal}</InlineAlert>
      ) : (
        <ThemedText variant="bodySmall">Check the actual load and storage space before receiving.</ThemedText>
      )}
    </Stack>
  );
}

const measure = (value: number | null, unit: string) => (value == null ? 'Unknown' : `${value} ${unit}`);
