/*
 * Sums up the listing before it goes on sale: what it is, its price, the pickup point and what the
 * seller receives. A part gets a fuller summary with photo, condition and answers, while anything
 * else shows its title. It reads the same view values as the steps before it, so a change there
 * shows up here.
 */
import { Card, DiscoveryPhoto, formatUgx, lookUp, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { PART_CONDITIONS } from '../../texts/itemConditions';
import { YouReceive } from '../fees/YouReceive';
import { PART_FACT_LABELS } from './partWords';
import type { ListingFormView } from './useListingForm';

/** What will be on sale, before it is sent. */
export function ReviewCard({ view, pointName }: { view: ListingFormView; pointName: string }) {
  const { isPart, values, choices } = view;
  // A price that is missing or blank is shown as zero instead of being handed to the formatter.
  return (
    <Stack gap={3}>
      <Card>
        <Stack gap={2}>
          {isPart ? <PartSummary view={view} /> : <ThemedText variant="subheading">{values.title}</ThemedText>}
          <ThemedText variant="numeric">{formatUgx(values.price || 0)}</ThemedText>
          <ThemedText>{pointName}</ThemedText>
        </Stack>
      </Card>
      <YouReceive
        price={values.price}
        percent={choices?.platform_fee_percent}
        sellerPaysDelivery={values.sellerPaysDelivery}
      />
      <ThemedText variant="bodySmall" tone="muted">
        By putting this item on sale, you confirm that the photos and details are correct.
      </ThemedText>
    </Stack>
  );
}

function PartSummary({ view: { values, form, listing, asked } }: { view: ListingFormView }) {
  const { condition, conditionNote, facts, title } = values;
  // Goes through the questions and not the facts, so the answers keep the order of the questions,
  // and a fact without a question is not listed. An answer of nothing but spaces is dropped too.
  const answers = asked.filter(({ key }) => facts[key]?.trim());
  // A photo waiting in the form goes before an uploaded one. A condition or question without a
  // part word falls back to its code or its own label, so it is still shown. The picture is hidden
  // from screen readers, and the text below it carries the summary.
  return (
    <>
      <DiscoveryPhoto
        aria-hidden
        uri={form.photos[0]?.uri ?? listing?.photos?.[0]?.url}
        baseUrl={getApiBaseUrl()}
        resizeMode="cover"
        style={styles.photo}
      />
      <ThemedText variant="subheading">{title}</ThemedText>
      <ThemedText>{lookUp(PART_CONDITIONS, condition) ?? condition}</ThemedText>
      {conditionNote !== '' && <ThemedText>{conditionNote}</ThemedText>}
      {answers.map(({ key, label }) => (
        <ThemedText key={key}>{`${lookUp(PART_FACT_LABELS, key) ?? label}: ${facts[key]}`}</ThemedText>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: 160, borderRadius: TOKENS.radius.md } });
