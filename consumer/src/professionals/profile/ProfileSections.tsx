/*
 * Shows the descriptive part of a profile: facts, services, work samples, credentials and reviews,
 * in that order. `ProfileSections` turns each list into rows or cards, and `Rows` puts a sentence
 * in place of a list that has nothing in it. Work samples are the exception: without any, the
 * whole section is left out. Prices, stars and facts get their wording from the helpers next door.
 */
import { Card, codeWords, DiscoveryPhoto, ListGroup, Section, Stack, ThemedText, TOKENS } from '@marevo/ui';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { FactList } from '../../motorsProperty/facts/FactList';
import type { AssetProfessional } from '../../records/assets/AssetProfessional';
import { joined } from '../../texts/joined';
import { averageStars, servicePrice } from '../professionalWords';
import { WholeTextRow } from '../WholeTextRow';
import { professionalDetails } from './professionalDetails';

/** What a professional offers, and what speaks for it. */
export function ProfileSections({ profile }: { profile: AssetProfessional }) {
  // The lists may be missing as well as empty. `!!` before the portfolio's length matters: a bare
  // 0 would be rendered, and React Native doesn't accept text outside a text element. The average
  // appears only when there are ratings, so a rating of 4.66 from 3 gives "Reviews · 4.7★ from 3".
  const { services, portfolio, credentials, reviews, rating, ratings } = profile;
  return (
    <>
      <Section title="Details">
        <FactList facts={professionalDetails(profile)} />
      </Section>
      <Section title="Services">
        <Rows empty="No services listed yet.">
          {services?.map((service) => (
            <WholeTextRow
              key={service.code ?? service.name}
              title={service.name}
              text={joined([servicePrice(service), service.description], ' · ')}
            />
          ))}
        </Rows>
      </Section>
      {!!portfolio?.length && (
        <Section title="Work samples">
          {portfolio.map((sample) => (
            <WorkSample key={sample.id} sample={sample} />
          ))}
        </Section>
      )}
      <Section
        title="Credentials"
        description="Verified means Marevo reviewed the document. It is not an endorsement by a government body or professional association."
      >
        <Rows empty="No credentials yet.">
          {credentials?.map(({ credentialId, title, kind, issuer, statusLabel }) => (
            <WholeTextRow
              key={credentialId}
              title={title}
              text={joined([codeWords(kind), issuer, statusLabel], ' · ')}
            />
          ))}
        </Rows>
      </Section>
      <Section title={ratings ? `Reviews · ${averageStars(rating ?? 0)} from ${ratings}` : 'Reviews'}>
        <Rows empty="No reviews yet.">
          {reviews?.map(({ id, rating: stars, service, review }) => (
            <WholeTextRow key={id} title={joined(['★'.repeat(stars), service], ' · ')} text={review} />
          ))}
        </Rows>
      </Section>
    </>
  );
}

/**
 * Mapping a missing list with `?.` passes undefined, and an empty list passes an array of length
 * 0; both end in the `empty` sentence. `children` has to be that one array, because a single
 * element has no length.
 */
const Rows = ({ empty, children }: { empty: string; children?: ReactElement[] | null }) =>
  children?.length ? <ListGroup>{children}</ListGroup> : <ThemedText tone="muted">{empty}</ThemedText>;

/**
 * Taken from the profile's own type, so a change to the samples there is checked here too.
 * `NonNullable` is needed because the portfolio may be absent.
 */
type Sample = NonNullable<AssetProfessional['portfolio']>[number];

/**
 * The photo, the year and the description are each optional. "Kitchen" with 2021 becomes "Kitchen
 * (2021)", and without a year the title stands alone. The title also serves as the photo's spoken
 * label.
 */
const WorkSample = ({ sample: { photo_url, title, year, description } }: { sample: Sample }) => (
  <Card>
    <Stack gap={2}>
      {photo_url && (
        <DiscoveryPhoto
          uri={photo_url}
          baseUrl={getApiBaseUrl()}
          accessible
          accessibilityRole="image"
          accessibilityLabel={title}
          style={styles.photo}
        />
      )}
      <ThemedText variant="subheading">{year ? `${title} (${year})` : title}</ThemedText>
      {description && <ThemedText tone="muted">{description}</ThemedText>}
    </Stack>
  </Card>
);

const styles = StyleSheet.create({ photo: { width: '100%', height: 180, borderRadius: TOKENS.radius.md } });
