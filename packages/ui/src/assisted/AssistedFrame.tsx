import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CategoryPicturesProvider } from '../catalogue/CategoryPicturesProvider';
import { AnswerCache } from '../client/AnswerCache';
import { OuterNoticeContext } from '../connection/banners/FrameNotice';
import { Button } from '../controls/buttons/Button';
import { InlineAlert } from '../controls/cards/InlineAlert';
import { ThemedText } from '../controls/text/ThemedText';
import { usePhoneBack } from '../layout/navigation/usePhoneBack';
import { useHasChosenPhoto } from '../media/chosenPhotos';
import { useReadAgainOnline } from '../network/useReadAgainOnline';
import { ErrorBoundary } from '../states/ErrorBoundary';
import { useSafeInsets } from '../surroundings/useSafeInsets';
import { WindowInsetsContext } from '../surroundings/WindowInsets';
import type { Theme } from '../theme/buildTheme';
import { ThemeProvider } from '../theme/ThemeProvider';
import { LeaveDialog } from './LeaveDialog';
import { giveUpUnsavedWork, hasUnsavedWork, useUnsavedText, useUnsavedWork } from './unsavedWork';

/** A cache for one assisted session: nothing read for a customer outlives the screens that show it. */
export const assistedQueries = () =>
  new QueryClient({
    queryCache: new AnswerCache(),
    defaultOptions: {
      queries: { retry: false, gcTime: 0, refetchOnWindowFocus: false, networkMode: 'always' },
      mutations: { retry: false, networkMode: 'always' },
    },
  });

interface AssistedFrameProps extends Pick<ComponentProps<typeof CategoryPicturesProvider>, 'lookup' | 'baseUrl'> {
  theme: Theme;
  /** Says for whom the agent acts. */
  title: string;
  onExit: () => void;
  queries: QueryClient;
  /** The session could not be opened. */
  problem?: string;
  /** The time is up, but something that was sent still waits for its answer. */
  isEnding?: boolean;
  /** The screens, once the session is open. */
  children?: ReactNode;
}

/** What stands around a feature set while an agent acts for a customer. The way back works also when a screen fails. */
export function AssistedFrame({
  theme,
  title,
  onExit,
  queries,
  problem,
  isEnding = false,
  children,
  ...pictures
}: AssistedFrameProps) {
  const insets = useSafeInsets();
  useReadAgainOnline(queries);
  // The frame keeps clear of the status bar and of the edges of a turned phone, so the screens inside need not.
  const inFrame = useMemo(() => ({ top: 0, bottom: insets.bottom, left: 0, right: 0 }), [insets.bottom]);
  const [isAsked, setAsked] = useState(false);
  useUnsavedWork(useHasChosenPhoto(), undefined, PHOTO_CHOSEN);
  const unsaved = useUnsavedText();
  const leave = () => (hasUnsavedWork() ? setAsked(true) : onExit());
  // Comes last: the phone's way back first closes what stands above the first screen.
  usePhoneBack(() => {
    leave();
    return true;
  });
  return (
    <ThemeProvider theme={theme}>
      <View style={[styles.frame, { paddingTop: insets.top, paddingLeft: insets.left, paddingRight: insets.right }]}>
        <View style={styles.header}>
          <ThemedText
            variant="subheading"
            accessibilityRole="header"
            accessibilityLiveRegion="polite"
            numberOfLines={3}
            style={styles.title}
          >
            {title}
          </ThemedText>
          <Button variant="secondary" size="sm" icon="chevron-left" onPress={leave}>
            Back to Agent
          </Button>
          <LeaveDialog
            open={isAsked}
            // The unsaved work may have been sent while the agent is being asked.
            title={hasUnsavedWork() ? undefined : 'Leave the shop?'}
            onLeave={() => {
              giveUpUnsavedWork();
              onExit();
            }}
            onStay={() => setAsked(false)}
          >
            {unsaved}
          </LeaveDialog>
        </View>
        {problem && (
          <View style={styles.notice}>
            <InlineAlert tone="alert">{problem}</InlineAlert>
          </View>
        )}
        {children && (
          <ErrorBoundary>
            <QueryClientProvider client={queries}>
              <CategoryPicturesProvider {...pictures}>
                <WindowInsetsContext value={insets}>
                  <SafeAreaInsetsContext value={inFrame}>
                    <OuterNoticeContext value={isEnding ? ENDING : undefined}>{children}</OuterNoticeContext>
                  </SafeAreaInsetsContext>
                </WindowInsetsContext>
              </CategoryPicturesProvider>
            </QueryClientProvider>
          </ErrorBoundary>
        )}
      </View>
    </ThemeProvider>
  );
}

const PHOTO_CHOSEN = 'The photo you have chosen is not sent yet. If you leave now, it is lost.';
const ENDING = 'The time is over. The shop closes when the last answer has arrived.';

const PADDING = 8;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // One line while there is room for both, so that more of the shop shows below it.
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', padding: PADDING, gap: 6 },
  title: { flexGrow: 1, flexBasis: 120, maxWidth: '100%' },
  notice: { marginHorizontal: PADDING, marginBottom: PADDING },
});
