/*
 * Draws the read of the customer's businesses in its states: a failure with a retry, a waiting
 * text, or the invitations, businesses and the way to create one. Failure and content can show
 * together, because a failed refetch leaves the earlier data in place. An accepted invitation goes
 * through the same `onOpen` as a pressed row.
 */
import { Button, errorMessage, InlineAlert, ListGroup, ListRow, Screen, ThemedText } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import type { BusinessRegistrationOptions, BusinessRow } from '../../records/business/BusinessAccount';
import { BusinessInvitations } from './BusinessInvitations';

interface BusinessListProps {
  /**
   * The whole query result is handed down rather than its data, because `BusinessInvitations`
   * refetches it and compares its time of update.
   */
  read: UseQueryResult<{ businesses: BusinessRow[]; options: BusinessRegistrationOptions }>;
  /**
   * True while a new business is being sent; it disables the rows and the create button.
   */
  busy: boolean;
  onOpen: (businessId: string) => void;
  onNew: () => void;
  onBack: () => void;
}

export function BusinessList({ read, busy, onOpen, onNew, onBack }: BusinessListProps) {
  const { data, error, isFetching, refetch } = read;
  return (
    <Screen
      title="Marevo Business"
      subtitle="Buy and manage things for your business"
      back={{ label: 'Back', onPress: onBack }}
      width="reading"
    >
      {error && !isFetching && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => void refetch() }}>
          {errorMessage(error, 'Something went wrong. Try again.')}
        </InlineAlert>
      )}
      {!data && isFetching && <ThemedText>Getting your businesses…</ThemedText>}
      {data && (
        <>
          <BusinessInvitations read={read} onAccepted={onOpen} />
          {data.businesses.length > 0 ? (
            <ListGroup title="My businesses">
              {data.businesses.map(({ id, name, location }) => (
                <ListRow
                  key={id}
                  title={name}
                  subtitle={location}
                  icon="building"
                  disabled={busy}
                  onPress={() => onOpen(id)}
                />
              ))}
            </ListGroup>
          ) : (
            <ThemedText>Buy and manage things for your business with a business account.</ThemedText>
          )}
          <Button disabled={busy} onPress={onNew}>
            Create a business account
          </Button>
        </>
      )}
    </Screen>
  );
}
