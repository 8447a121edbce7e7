/*
 * Shows the terms in force, the versions before them and the marketplace rules. One query decides
 * between the skeleton, the error, the server's note and the two terms sections. The marketplace
 * rules stand outside those conditions, so they are on the page whatever becomes of the query.
 */
import { failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getTerms } from '../../../api/calls/policies';
import type { ConsumerScreenProps } from '../../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../../session/isRouteOpen';
import { CurrentTermsSection } from './CurrentTermsSection';
import { EarlierTerms } from './EarlierTerms';
import { MarketplaceRulesSection } from './MarketplaceRulesSection';

/**
 * Without retries the first failed read sets `isError`, so the customer sees the error at once
 * instead of a skeleton that lasts through further attempts.
 */
const termsQuery = queryOptions({ queryKey: ['terms'], queryFn: getTerms, retry: false });

/** The terms with the customer's acceptance, and the rules of the marketplace. */
export function TermsPolicies({ navigation }: ConsumerScreenProps<'TermsPolicies'>) {
  const query = useQuery(termsQuery);
  const { data: terms, isError } = query;
  // The history may include the version in force, which has its own section. With versions 1, 2
  // and 3 and 3 in force, 1 and 2 are left. If no version is in force, nothing is filtered out.
  const earlier = (terms?.history ?? []).filter(({ terms_version_id: id }) => id !== terms?.current?.terms_version_id);
  return (
    <Screen
      title="Terms & policies"
      subtitle="The Marevo Terms, earlier versions and the marketplace rules"
      back={isRouteOpen('More') ? { label: 'More', onPress: () => navigation.navigate('More') } : undefined}
      width="reading"
    >
      {!terms && !isError && <LoadingSkeleton shape="detail" />}
      {!terms && isError && <LoadError {...failureOf(query)} />}
      {terms && !terms.current && <InlineAlert tone="warning">{terms.note}</InlineAlert>}
      {terms?.current && <CurrentTermsSection query={query} terms={terms} current={terms.current} />}
      {earlier.length > 0 && <EarlierTerms versions={earlier} />}
      <MarketplaceRulesSection />
    </Screen>
  );
}
