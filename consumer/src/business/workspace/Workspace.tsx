/*
 * Reads the account of one business and shows its pages only while that reading is fresh. Focus,
 * app activity and connection decide whether the query runs, and its result decides between cover
 * and page. The permissions in the account settle which tabs and pages open. The pages get the
 * business through the context, and the page and its way of opening through props.
 */
import {
  ASSISTANT_FAB_CLEARANCE,
  Covered,
  ListGroup,
  ListRow,
  Screen,
  Tabs,
  useAppActive,
  useBackCloses,
  useNetworkStatus,
} from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getBusiness } from '../../api/calls/businesses';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { businessForWorkspace } from '../businessIdentity';
import { canOpenBusinessAssistant } from '../businessPermissions';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { businessKey } from '../page/useBusinessQuery';
import { BusinessCover } from './BusinessCover';
import { BusinessPageBody } from './BusinessPageBody';
import { BUSINESS_PAGES } from './businessPages';
import { BUSINESS_WORKSPACE_PAGES, type BusinessPageKey } from './businessWorkspacePages';
import { useAssistantEntry } from './useAssistantEntry';

interface WorkspaceProps {
  /**
   * Checked by `BusinessWorkspace` and part of the key there, so it stays the same as long as this
   * frame is mounted.
   */
  businessId: string;
  navigation: ConsumerScreenProps<'BusinessWorkspace'>['navigation'];
}

/**
 * The frame around the pages of one business. Whenever the user comes back, the business is read again behind a cover.
 * The page keeps what was typed, and shows again only if the user may still see it.
 */
export function Workspace({ businessId, navigation }: WorkspaceProps) {
  const isFocused = useIsFocused();
  const isActive = useAppActive();
  const { online } = useNetworkStatus();
  // False both behind another screen and with the app in the background. That disables the query,
  // and since its data is stale at once, coming back reads again.
  const isShown = isFocused && isActive;
  const read = useQuery({
    queryKey: businessKey(businessId, 'account'),
    queryFn: async () => {
      // Throwing turns an answer that does not fit this business into a failed read, which the
      // cover shows with a way to try again.
      const business = businessForWorkspace(businessId, await getBusiness(businessId));
      if (!business) throw new Error('Business changed.');
      return business;
    },
    enabled: isShown && online,
    staleTime: 0,
    retry: false,
  });
  const business = read.data;
  // Data of an earlier read still counts as success during a new one, so without `isFetching` old
  // permissions would show until the answer came.
  const isOpen = isShown && online && read.isSuccess && !read.isFetching;
  // Undefined until the first read succeeds. Memoised, so that the pages do not render again just
  // because the frame did.
  const openBusiness = useMemo(
    () => business && { businessId, account: business, permissions: business.permissions ?? [], isOpen },
    [businessId, business, isOpen],
  );
  const permissions = openBusiness?.permissions ?? [];
  // A key that is not among the pages gives false.
  const mayOpen = (key: BusinessPageKey) => BUSINESS_PAGES[key]?.canOpen(permissions) ?? false;

  const [{ page, startFind }, setPage] = useState({ page: 'home' as BusinessPageKey, startFind: false });
  const open = (next: BusinessPageKey, find = false) => setPage({ page: next, startFind: find });
  // If the permission for the chosen page is gone, the details take its place, with no check of
  // their own. `page` keeps the choice, so the page returns with the permission.
  const shown = mayOpen(page) ? page : 'details';
  const hasAssistant = page === 'home' && canOpenBusinessAssistant(permissions);
  // From any other page, going back leads to the home page first; there the hook gets false.
  useBackCloses(isShown && page !== 'home' && (() => open('home')));
  useAssistantEntry(isOpen && hasAssistant, () => open('assistant'));
  // Replaces the whole route history, so that going back does not lead into this business again.
  const toBusinesses = () => navigation.reset({ routes: [{ name: 'BusinessAccounts' }] });
  const toPersonalShopping = () => navigation.reset({ routes: [{ name: 'Home' }] });

  return (
    <>
      {!isOpen && (
        <BusinessCover
          state={!isShown ? 'away' : !online ? 'offline' : read.isError && !read.isFetching ? 'failed' : 'reading'}
          onRetry={() => void read.refetch()}
          onBusinesses={toBusinesses}
          onPersonal={toPersonalShopping}
        />
      )}
      {openBusiness && (
        <Covered isCovered={!isOpen}>
          <Screen
            title={openBusiness.account.name}
            subtitle="Marevo Business"
            width="reading"
            style={hasAssistant && styles.aboveButton}
          >
            <Tabs
              variant="pill"
              accessibilityLabel="Pages of the business"
              tabs={BUSINESS_WORKSPACE_PAGES.filter(({ key }) => mayOpen(key))}
              active={page}
              onChange={(key) => open(key as BusinessPageKey)}
            />
            <OpenBusinessContext value={openBusiness}>
              <BusinessPageBody
                key={`${shown} ${startFind}`}
                page={shown}
                startFind={startFind}
                mayOpen={mayOpen}
                onOpen={open}
              />
            </OpenBusinessContext>
            <ListGroup>
              <ListRow title="Choose another business" icon="building" onPress={toBusinesses} />
              <ListRow title="Go to personal shopping" icon="profile" onPress={toPersonalShopping} />
            </ListGroup>
          </Screen>
        </Covered>
      )}
    </>
  );
}

/**
 * Applied only while `hasAssistant` is true, to keep the last rows clear of the assistant's
 * button.
 */
const styles = StyleSheet.create({ aboveButton: { paddingBottom: ASSISTANT_FAB_CLEARANCE } });
