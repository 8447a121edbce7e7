/*
 * Searches shops by name and opens a chat with the chosen one. The search field reports its words
 * after a pause in typing, which changes the query; the results become rows, and a press passes
 * the shop's id and name to `openChat`. Errors of the search and of opening a chat show
 * separately, so a failed opening leaves the results in place for another try.
 */
import { AnswerAlert, Avatar, ListGroup, ListRow, LoadingSkeleton, QueryState, Screen } from '@marevo/ui';
import { SearchWhileTyping } from '@marevo/ui/SearchWhileTyping';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../api/serverMessage';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { merchantSearchQuery } from './merchantQueries';
import { useOpenMerchantChat } from './useOpenMerchantChat';

/** Finds any active shop by its name, to write to it. */
export function MerchantSearch({ navigation }: ConsumerScreenProps<'MerchantSearch'>) {
  const [words, setWords] = useState('');
  // A single letter sends no request: "k" stays idle, while "ka" searches.
  const shops = useQuery({ ...merchantSearchQuery(words), enabled: words.length >= 2 });
  // `busy` disables every row, not just the pressed one, so a second shop can't be chosen while
  // the first chat is still opening.
  const { openChat, busy, error } = useOpenMerchantChat();
  return (
    <Screen
      width="reading"
      title="Chat with a merchant"
      subtitle="Any active merchant, no purchase needed."
      back={{ label: 'Chats', onPress: () => navigation.navigate('ChatHistory') }}
    >
      <SearchWhileTyping
        label="Store name"
        placeholder="Type at least 2 letters"
        autoFocus
        pauseMs={300}
        onSearch={setWords}
      />
      {error !== undefined && (
        <AnswerAlert tone="alert">{serverMessage(error, 'Could not open the chat. Try again.')}</AnswerAlert>
      )}
      <QueryState
        query={shops}
        compact
        skeleton={<LoadingSkeleton rows={3} label="Searching stores" />}
        errorTitle="Could not search stores."
        empty={{ icon: 'store', title: 'No active store matches that name.' }}
      >
        {(found) => (
          <ListGroup>
            {found.map(({ merchant_id: merchantId, business_name: title, ...shop }) => (
              <ListRow
                key={merchantId}
                leading={<Avatar name={title} kind="merchant" imageUrl={shop.logo_url} size={40} />}
                title={title}
                subtitle={[shop.ward_name, shop.business_description].filter(Boolean).join(' · ')}
                accessibilityLabel={`Chat with ${title}`}
                disabled={busy}
                onPress={() => void openChat({ merchantId, title })}
              />
            ))}
          </ListGroup>
        )}
      </QueryState>
    </Screen>
  );
}
