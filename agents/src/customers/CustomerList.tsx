/*
 * Lets the agent search customers, turn pages, open one or begin a new one, and shows what may
 * still be unsaved. The search, its cursor and the notice belong to the parent: changes go up
 * through `move` and come back as props. Typing sends `type` at once and `pause` after a quiet
 * moment, and rows are drawn only for a settled search. Opening a listed customer and retrying a
 * saved one share one `useAgentAction`, whose `busy` locks the field and the paging meanwhile.
 */
import {
  AnswerAlert,
  Button,
  ClearSearch,
  CountInput,
  failureOf,
  InlineAlert,
  IntoView,
  type LeftPlace,
  LoadError,
  Spinner,
  Stack,
  TapShield,
  ThemedText,
  useLeftPlace,
  useStartAtTop,
} from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import type { UseQueryResult } from '@tanstack/react-query';
import { type Dispatch, Fragment, useDeferredValue, useEffect, useRef } from 'react';
import type { TextInput as NativeTextInput } from 'react-native';
import { phoneDigits } from '../shared/phoneDigits';
import { useAgentAction } from '../shared/useAgentAction';
import { CustomerRow } from './CustomerRow';
import type { AgentCustomer, AgentCustomerPage } from './customerCalls';
import { type DirectoryMove, type DirectoryState, isSettled, type Notice } from './directoryState';
import { openListed } from './openListed';
import { openSaved } from './openSaved';
import { lastCorrected, useUnsavedNews } from './useCustomerDraft';

/** Where the agent was in the list when they opened a customer. */
const leftPlace = perSignIn((): LeftPlace => ({}));

/** How long the agent must stop typing before a search goes out. */
const PAUSE_MS = 300;

interface CustomerListProps {
  tab: string;
  search: DirectoryState['search'];
  list: UseQueryResult<AgentCustomerPage>;
  notice?: Notice;
  move: Dispatch<DirectoryMove>;
}

export function CustomerList({ tab, search, list, notice, move }: CustomerListProps) {
  const field = useRef<NativeTextInput>(null);
  const type = (text: string) => move({ type: 'type', text });
  const { busy, failure, act, buttonState } = useAgentAction();
  // A busy phone may hand over the last letters and a tap on a customer together: the list stays for that tap.
  const settled = useDeferredValue(isSettled(search));
  // An unsettled search has no page at all, so the rows, the line about nobody found and the
  // button for the next page vanish together.
  const page = settled ? list.data : undefined;
  useStartAtTop(search.cursor);
  // The place belongs to one page of one search: the first page for "Ami" goes by `undefined Ami`,
  // so another term or cursor is another place.
  useLeftPlace(leftPlace(''), { of: `${search.cursor} ${search.term}`, isThere: page !== undefined });
  // Shown within the field, so that no customer moves away from under a finger.
  const reading = search.typing || list.isFetching;

  // Each new `search` clears the timer of the one before, so only the last letters of a burst lead
  // to a `pause`. Unmounting clears it too.
  useEffect(() => {
    if (!search.typing) return;
    const timer = setTimeout(() => move({ type: 'pause' }), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [search, move]);

  // The reference doubles as the name of the action: `CustomerRow` compares it with
  // `failure.action` to show the reason below the right customer.
  const open = (customer: AgentCustomer) => act(customer.reference, () => openListed(tab, customer), move);

  // Somebody counts as missing only when a loaded page is empty. While the list loads or has
  // failed, `page` is undefined and this is false.
  const add = () => move({ type: 'add', isMissing: page?.customers.length === 0 });
  const corrected = lastCorrected();
  const saved = notice?.saved;
  const { loading } = buttonState('saved');
  // The retry has its own action name, so its notice stays with a loading button while it runs,
  // but is hidden while a listed customer is being opened.
  const openAgain = saved && {
    label: 'Try again',
    loading,
    onPress: () => act('saved', () => openSaved(tab, saved), move),
  };

  return (
    <Stack gap={3}>
      <CountInput
        ref={field}
        inputMode="text"
        label="Search by name or phone number"
        icon="search"
        maxLength={100}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        value={search.text}
        onChangeText={type}
        editable={!busy}
        trailing={
          <>
            {reading && <Spinner size="small" label="Loading customers" />}
            {!busy && <ClearSearch field={field} value={search.text} onChangeText={type} />}
          </>
        }
      />
      <Button size="lg" block icon="user-plus" disabled={busy} onPress={add}>
        Add a customer
      </Button>
      <UnsavedNews label="See why" onPress={() => !busy && add()} />
      {corrected && (
        <UnsavedNews
          customer={corrected}
          label="Find customer"
          onPress={() => !busy && type(phoneDigits(corrected.contact_phone) || corrected.customer.display_name)}
        />
      )}
      {notice && (!busy || loading) && !failure && (
        <AnswerAlert tone={notice.tone} action={openAgain}>
          {notice.text}
        </AnswerAlert>
      )}
      {settled && list.isError && <LoadError compact {...failureOf(list)} title="Could not load customers." />}
      {page?.customers.length === 0 && <ThemedText tone="muted">No customers found.</ThemedText>}
      {page?.customers.map((one) => (
        <CustomerRow
          key={one.reference}
          customer={one}
          {...buttonState(one.reference)}
          failure={failure}
          onPress={() => open(one)}
        />
      ))}
      <Pages next={page?.next} cursor={search.cursor} disabled={busy} move={move} />
    </Stack>
  );
}

interface UnsavedNewsProps {
  /** The customer whose correction it is. Left out for a new customer. */
  customer?: AgentCustomer;
  label: string;
  onPress: () => void;
}

/**
 * Draws nothing unless something is unsaved. A correction reads "What you changed for Amina may
 * not be saved yet", a new customer just "Zainab may not be saved yet". Only what `isNews` marks
 * is wrapped in `IntoView`.
 */
function UnsavedNews({ customer, ...action }: UnsavedNewsProps) {
  const unsaved = useUnsavedNews(customer);
  if (!unsaved) return null;
  const Place = unsaved.isNews ? IntoView : Fragment;
  const what = customer ? `What you changed for ${unsaved.name}` : unsaved.name;
  return (
    <>
      <Place>
        <InlineAlert tone="warning" title={`${what} may not be saved yet`} action={action} />
      </Place>
      {/* The notice may have pushed away what is being tapped. */}
      <TapShield />
    </>
  );
}

interface PagesProps {
  next?: string | null;
  cursor?: string;
  disabled: boolean;
  move: Dispatch<DirectoryMove>;
}

/**
 * There is no way to the previous page, only onward or back to the start: `turnPage` without a
 * cursor means the first page. On the last of two pages only "First page" is shown.
 */
function Pages({ next, cursor, disabled, move }: PagesProps) {
  return (
    <>
      {next && (
        <Button variant="secondary" block disabled={disabled} onPress={() => move({ type: 'turnPage', cursor: next })}>
          Next page
        </Button>
      )}
      {cursor && (
        <Button variant="secondary" block disabled={disabled} onPress={() => move({ type: 'turnPage' })}>
          First page
        </Button>
      )}
    </>
  );
}
