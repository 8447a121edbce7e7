/*
 * Shows the second-hand listings saved on this device, with buttons to open or remove them. They
 * are read through the query cache under a key made from `scope`, and a removal writes the new
 * list back under that key, so the section redraws without another read.
 */
import {
  AnswerAlert,
  Button,
  Card,
  failureOf,
  LoadError,
  Row,
  Section,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { captureSessionGuard } from '../../../api/clientSession';
import { changeUsedSaved, readUsedSaved, type UsedSavedListing, usedSavedKey } from '../../../discovery/usedSaved';

interface UsedSavedSectionProps {
  /** The customer who is signed in on this device. */
  scope: string;
  onOpen: (listingId: string) => void;
}

/** The second-hand listings that the customer has saved, which stand on this device only. */
export function UsedSavedSection({ scope, onOpen }: UsedSavedSectionProps) {
  const queries = useQueryClient();
  const queryKey = usedSavedKey(scope);
  const query = useQuery({
    queryKey,
    queryFn: () => readUsedSaved(scope),
    retry: false,
  });
  const { data, isError } = query;
  // Any failure gives this one message, whatever the cause.
  const { running, busy, problem, run } = useOneAction(() => 'Could not remove that saved listing.');

  const remove = (listing: UsedSavedListing) =>
    void run(listing.listingId, async () => {
      // Must be taken before the wait: it remembers the session in which the customer pressed the
      // button.
      const isSameSession = captureSessionGuard();
      const list = await changeUsedSaved(scope, listing, false);
      // If the session has changed during the wait, the list is not put into the cache. The
      // removal itself has already been made by then.
      if (isSameSession()) queries.setQueryData(queryKey, list);
    });

  // Nothing shows while the list loads or when it is empty, so removing the last listing takes the
  // heading away too. An error keeps the section visible.
  if (!isError && !data?.length) return null;
  return (
    <Section title="Second Hand · saved on this device">
      {isError && <LoadError compact {...failureOf(query)} />}
      {data?.map((listing) => {
        const { listingId, title } = listing;
        return (
          <Card key={listingId} padding="sm">
            <Stack gap={2}>
              <ThemedText variant="subheading">{title}</ThemedText>
              <Row gap={2} evenButtons>
                <Button size="sm" variant="secondary" about={title} onPress={() => onOpen(listingId)}>
                  Open listing
                </Button>
                <Button
                  size="sm"
                  variant="secondary"
                  about={title}
                  loading={running === listingId}
                  disabled={busy}
                  onPress={() => remove(listing)}
                >
                  Remove
                </Button>
              </Row>
            </Stack>
          </Card>
        );
      })}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <TapShield key={data?.length} />
    </Section>
  );
}
