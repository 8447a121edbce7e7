export { AccountNavProvider } from './account/AccountNavProvider';
export { accountApi as marevoAccountApi } from './account/accountApi';
export { configureAccountKit } from './account/accountKitConfig';
export { appDisplayName } from './account/appDisplayName';
export { beginGoogle } from './account/google/beginGoogle';
export { ContinueWithGoogle } from './account/google/ContinueWithGoogle';
export { GoogleLinkPanel } from './account/google/GoogleLinkPanel';
export { GOOGLE_LINK_REQUIRED } from './account/google/googleLinkTexts';
export { googlePlatformSupported } from './account/google/googlePlatformSupported';
export { googleReturnPending } from './account/google/googleReturnPending';
export { clearWaitingReturn, onGoogleReturn } from './account/google/googleReturns';
export { useGoogleLink } from './account/google/useGoogleLink';
export { useGoogleReturn } from './account/google/useGoogleReturn';
export { isApiError } from './account/isApiError';
export { onboardingApi as marevoOnboardingApi } from './account/onboarding/onboardingApi';
export {
  createPendingSocialLinkStore,
  PENDING_SOCIAL_LINK_TTL,
  type PendingSocialLink,
  type PendingSocialLinkStore,
  pendingSocialLinkValid,
} from './account/pendingSocialLinkStore';
export { InviteCodeField } from './account/referral/InviteCodeField';
export { captureReferralLink, clearReferralLink, pendingReferral } from './account/referral/referral';
export { clearWorkerInvite, pendingWorkerInvite, setWorkerInvite } from './account/referral/workerInvite';
export { PasswordSecurity as MarevoPasswordSecurity } from './account/security/PasswordSecurity';
export { securitySettingsApi as marevoSecurityApi } from './account/securitySettingsApi';
export type { SessionRecord } from './account/sessionRecord';
export { ConfirmGoogleLink as MarevoConfirmGoogleLink } from './account/signIn/ConfirmGoogleLink';
export { MarevoAccountFlow } from './account/signIn/MarevoAccountFlow';
export { SignIn as MarevoSignInScreen } from './account/signIn/SignIn';
export { TwoStepPrompt as MarevoTwoStepPrompt } from './account/signIn/TwoStepPrompt';
export { twoStepFrom } from './account/signIn/twoStepFrom';
export { CompleteRegistration as MarevoCompleteRegistration } from './account/signUp/CompleteRegistration';
export { normalizeConsumerRegistrationPhone as normalizePhoneInput } from './account/signUp/normalizeConsumerRegistrationPhone';
export { ManageUsers } from './account/users/ManageUsers';
export type { ManagedUser, ManageUsersApi } from './account/users/manageUsersApi';
export { AssistantAuthor } from './assistant/AssistantAuthor';
export { AssistantBackBar } from './assistant/AssistantBackBar';
export { AssistantFab } from './assistant/AssistantFab';
export { ASSISTANT_NAME } from './assistant/assistantName';
export { RoleAssistantChat } from './assistant/conversation/RoleAssistantChat';
export { ChatHistory } from './assistant/history/ChatHistory';
export { StaffChatHistory } from './assistant/history/StaffChatHistory';
export { PrimaryTabBar, PrimaryTabs } from './assistant/PrimaryTabBar';
export { PRIMARY_TABS, primaryTabFor } from './assistant/primaryTabFor';
export { listenOnce, speechSupported } from './assistant/speechInput';
export { StaffAssistantThread } from './assistant/staffThread/StaffAssistantThread';
export type { AssistanceContext } from './assisted/AssistanceContext';
export type { AssistedCommerceProps } from './assisted/AssistedCommerceProps';
export type { AssistedInstalmentPage } from './assisted/AssistedInstalmentPage';
export { AssistedInstalments } from './assisted/AssistedInstalments';
export { LeaveDialog } from './assisted/LeaveDialog';
export { useUnsavedWork, warnIfLeftDuring } from './assisted/unsavedWork';
export { Logo } from './brand/Logo';
export { CategorySearch } from './catalogue/CategorySearch';
export type { AssistantApi } from './chat/assistantApi';
export { ChatSupportDialog } from './chat/ChatSupportDialog';
export { CHAT_KIND_LABEL, type ChatKind } from './chat/chatKind';
export { shortOrderNumber } from './chat/chatLabels';
export { Avatar } from './chat/conversation/Avatar';
export type { AvatarKind } from './chat/conversation/avatarKind';
export { ChatBubble } from './chat/conversation/ChatBubble';
export { ChatIconButton } from './chat/conversation/ChatIconButton';
export { ConversationHeader } from './chat/conversation/ConversationHeader';
export { ConversationRow } from './chat/conversation/ConversationRow';
export { formatChatDay, formatChatTime } from './chat/conversation/chatTimes';
export { ChatComposer } from './chat/conversation/composer/ChatComposer';
export { useIsComposing } from './chat/conversation/composer/useIsComposing';
export { Arrivals, SpokenOnArrival } from './chat/conversation/messages/Arrivals';
export { ConversationGround } from './chat/conversation/messages/ConversationGround';
export type { ChatListMessage } from './chat/conversation/messages/chatListMessage';
export { MessageList } from './chat/conversation/messages/MessageList';
export { TurnList } from './chat/conversation/messages/TurnList';
export { TypingIndicator } from './chat/conversation/TypingIndicator';
export { useChatDraft } from './chat/conversation/useChatDraft';
export type { HumanChatApi } from './chat/humanChatApi';
export type { HumanChatThread } from './chat/humanChatThread';
export { ChatInbox } from './chat/inbox/ChatInbox';
export { ChatWithButtons } from './chat/inbox/ChatWithButtons';
export { ChatWorkspace } from './chat/inbox/ChatWorkspace';
export { makeHumanChatApi } from './chat/makeHumanChatApi';
export type { ChatPhoto, ChatPhotoGate } from './chat/photos/chatPhoto';
export { configureFileLinks } from './chat/photos/fileLinks';
export { MerchantChatNotice } from './chat/photos/MerchantChatNotice';
export { MessagePhotos } from './chat/photos/MessagePhotos';
export { PhotoAttachButton } from './chat/photos/PhotoAttachButton';
export { PhotoDraftStrip } from './chat/photos/PhotoDraftStrip';
export { MAX_CHAT_PHOTOS } from './chat/photos/photoDraftRules';
export { usePhotoDraft } from './chat/photos/usePhotoDraft';
export { MessagingPolicyNotice } from './chat/policy/MessagingPolicyNotice';
export { messagingPolicyError } from './chat/policy/messagingRefusal';
export { recoverChatOpen } from './chat/recoverChatOpen';
export { appendChatReply } from './chat/replies/appendChatReply';
export { ReplyTemplatePicker } from './chat/replies/ReplyTemplatePicker';
export { ChatThread } from './chat/thread/ChatThread';
export type { CampaignLabel } from './commerce/CampaignBadge';
export { CampaignBadge } from './commerce/CampaignBadge';
export { CampaignSavings } from './commerce/CampaignSavings';
export { ChoiceCard } from './commerce/ChoiceCard';
export { CustomizationPicker } from './commerce/CustomizationPicker';
export { CardBadges, MetaText, NameText, PriceText } from './commerce/cardTexts';
export type { CustomizationOption, CustomizationValue } from './commerce/customization';
export { customizationExtra, customizationProblem } from './commerce/customization';
export type { ListingFacts as StatedFacts } from './commerce/factSections';
export { ListingFactsPresentation } from './commerce/ListingFactsPresentation';
export { ListingGalleryPresentation } from './commerce/ListingGalleryPresentation';
export { PriceSummary } from './commerce/PriceSummary';
export { QuantityStepper } from './commerce/QuantityStepper';
export { StepSection } from './commerce/StepSection';
export { AppUpdateNotice } from './connection/appUpdate/AppUpdateNotice';
export { decideUpdate, type UpdateDecision } from './connection/appUpdate/decideUpdate';
export { installedAndroidVersion } from './connection/appUpdate/installedAndroidVersion';
export { RELEASE_HOSTS, type ReleaseManifest, releaseManifestUrl } from './connection/appUpdate/releaseManifest';
export { useAppUpdate } from './connection/appUpdate/useAppUpdate';
export { FrameNotice } from './connection/banners/FrameNotice';
export { isFailingRead, useFailingReadCount } from './connection/banners/failingReads';
export { LoadFailureBanner, setLoadFailureClient } from './connection/banners/LoadFailureBanner';
export { OfflineBanner } from './connection/banners/OfflineBanner';
export { normaliseServerAddress } from './connection/serverAddress/normaliseServerAddress';
export { ServerAddressSetting } from './connection/serverAddress/ServerAddressSetting';
export {
  configureServerAddress,
  currentServerAddress,
  saveServerAddress,
} from './connection/serverAddress/serverAddress';
export { Button } from './controls/buttons/Button';
export { isTextOnly } from './controls/buttons/isTextOnly';
export { UnfoldButton } from './controls/buttons/UnfoldButton';
export { WarningIcon } from './controls/buttons/WarningIcon';
export { Badge, type BadgeTone } from './controls/cards/Badge';
export { Card } from './controls/cards/Card';
export { InlineAlert } from './controls/cards/InlineAlert';
export { PageHeader } from './controls/cards/PageHeader';
export { StatCard } from './controls/cards/StatCard';
export { ConfirmButton } from './controls/dialogs/ConfirmButton';
export { ConfirmDialog } from './controls/dialogs/ConfirmDialog';
export { Modal } from './controls/dialogs/Modal';
export { TapShield } from './controls/dialogs/TapShield';
export { ICON_PICTURES_COMPLETE, Icon } from './controls/icons/Icon';
export { iconForCategory } from './controls/icons/iconForCategory';
export { ICON_NAMES, type IconName } from './controls/icons/iconNames';
export { AmountInput } from './controls/inputs/AmountInput';
export { ClearSearch } from './controls/inputs/ClearSearch';
export { CountInput } from './controls/inputs/CountInput';
export { NumberInput } from './controls/inputs/NumberInput';
export { PlainTextInput } from './controls/inputs/PlainTextInput';
export { plainDigits } from './controls/inputs/plainDigits';
export { SearchField } from './controls/inputs/SearchField';
export { Select } from './controls/inputs/Select';
export { Switch } from './controls/inputs/Switch';
export type { SelectOption } from './controls/inputs/selectOption';
export { TextInput } from './controls/inputs/TextInput';
export { amountToType, typedAmount } from './controls/inputs/typedAmount';
export { countProblem, typedCount } from './controls/inputs/typedCount';
export { useReplacing } from './controls/inputs/useReplacing';
export { KeyValueList } from './controls/lists/KeyValueList';
export { ListGroup } from './controls/lists/ListGroup';
export { ListRow } from './controls/lists/ListRow';
export { Pressable } from './controls/Pressable';
export { Table } from './controls/tables/Table';
export type { TableColumn } from './controls/tables/tableColumn';
export { Tabs } from './controls/tabs/Tabs';
export type { TabItem } from './controls/tabs/tabItem';
export { FittingText } from './controls/text/FittingText';
export { KeptLine } from './controls/text/KeptLine';
export { Text } from './controls/text/Text';
export { ThemedText } from './controls/text/ThemedText';
export { useHasChanged } from './controls/useHasChanged';
export { useLazyPart } from './controls/useLazyPart';
export { campaignDiscount } from './format/campaignDiscount';
export { codeText, codeWords } from './format/codeText';
export { countOf } from './format/countOf';
export { formatDate, formatDateTime, formatDeadline, formatTime } from './format/formatDate';
export { formatMoneyText, formatNumber, formatUgx } from './format/formatUgx';
export { lookUp } from './format/lookUp';
export { phoneClock } from './format/phoneTime';
export { withNumber } from './format/withNumber';
export { AmountBeside } from './layout/AmountBeside';
export { AnswerAlert } from './layout/AnswerAlert';
export { BackLink } from './layout/BackLink';
export { Covered, useIsCovered } from './layout/Covered';
export { Divider } from './layout/Divider';
export { FoundInView } from './layout/FoundInView';
export { Grid } from './layout/Grid';
export { IntoView } from './layout/IntoView';
export { KeyboardFrame } from './layout/KeyboardFrame';
export { type ListMemory, LongList } from './layout/LongList';
export { LongRows } from './layout/LongRows';
export { NewestRows } from './layout/NewestRows';
export { BottomNav } from './layout/navigation/BottomNav';
export {
  ASSISTANT_FAB_CLEARANCE,
  ASSISTANT_FAB_SIZE,
  floatingAssistantFor,
} from './layout/navigation/floatingAssistant';
export { HeaderAction } from './layout/navigation/HeaderAction';
export { isInFront } from './layout/navigation/isInFront';
export { NavShell } from './layout/navigation/NavShell';
export { navColors } from './layout/navigation/navColors';
export type { NavItem } from './layout/navigation/navItem';
export { SideNav } from './layout/navigation/SideNav';
export { useBackCloses, usePhoneBack } from './layout/navigation/usePhoneBack';
export { useWideLayout, WIDE_LAYOUT_MIN_WIDTH } from './layout/navigation/useWideLayout';
export { Question } from './layout/Question';
export { Row } from './layout/Row';
export { Screen } from './layout/Screen';
export { ScreenContainer } from './layout/ScreenContainer';
export { Section } from './layout/Section';
export { SplitView } from './layout/SplitView';
export { Stack } from './layout/Stack';
export { type Pair, pairsOf, TilePairs } from './layout/TilePairs';
export { Toolbar } from './layout/Toolbar';
export { KEPT_PLACE_MS, type LeftPlace, useLeftPlace } from './layout/useLeftPlace';
export { useNewRows } from './layout/useNewRows';
export { useStartAtTop } from './layout/useStartAtTop';
export { DiscoveryPhoto } from './media/DiscoveryPhoto';
export { PinInput } from './media/PinInput';
export { type PickedImage, pickImage, takeLostImage } from './media/pickImage';
export { type PickedVideo, pickVideo } from './media/pickVideo';
export { RemoteImage } from './media/RemoteImage';
export { sanitizePin } from './media/sanitizePin';
export { describeAccount } from './money/accounts/describeAccount';
export type { FinancialAccount } from './money/accounts/FinancialAccount';
export { FinancialAccounts } from './money/accounts/FinancialAccounts';
export type { FinancialAccountsApi } from './money/accounts/FinancialAccountsApi';
export { NO_PAY_ON_DELIVERY_COPY, NoPayOnDeliveryNotice } from './money/accounts/NoPayOnDeliveryNotice';
export { PaymentStatusBadge } from './money/accounts/PaymentStatusBadge';
export { paymentStatusKind } from './money/accounts/paymentStatusKind';
export { CARD_BRAND_LABEL, type CardBrand, cardBrandsOf, isCardBrand } from './money/cards/cardBrand';
export { CARD_PAY_HINT, cardPaymentBody } from './money/cards/cardPayment';
export { openCardCheckout } from './money/cards/openCardCheckout';
export { type InstalmentState, owesGoods } from './money/instalmentState';
export { BdpInviteEarnCard } from './money/invite/BdpInviteEarnCard';
export { InviteEarnWallet } from './money/invite/InviteEarnWallet';
export { PartnerBdpEntry } from './money/invite/PartnerBdpEntry';
export { PartnerReferralsCard } from './money/invite/referrals/PartnerReferralsCard';
export { ReferralEarningsSummary } from './money/invite/referrals/ReferralEarningsSummary';
export {
  isMobileNetwork,
  type MobileNetwork,
  NETWORK_NAME,
  PAYOUT_NETWORKS,
  shortNetworkName,
} from './money/mobileNetworks';
export { otherNetworkHint } from './money/otherNetworkHint';
export { PaymentMethodChoice, paymentMethodName } from './money/PaymentMethodChoice';
export { isPayingNumber, payingNumberNotes } from './money/payingNumber';
export type { PayoutApi } from './money/payouts/PayoutApi';
export type { PayoutSummary } from './money/payouts/PayoutSummary';
export { RequestPayoutCard } from './money/payouts/RequestPayoutCard';
export { MOBILE_MONEY_LIMIT_TEXT, payoutAmountProblem } from './money/payouts/withdrawal/payoutAmountProblem';
export { withdrawalBreakdown } from './money/payouts/withdrawal/withdrawalBreakdown';
export { errorMessage } from './network/errorMessage';
export { healthProbe } from './network/healthProbe';
export { needsArea } from './network/needsArea';
export {
  NetworkUnavailableError,
  NotSentError,
  OfflineAuthoritativeActionError,
  RequestTimeoutError,
  SessionChangedError,
  unreachable,
} from './network/networkErrors';
export {
  isOnline,
  markServedFromCache,
  type NetworkStatus,
  setOnline,
  startNetworkMonitor,
  subscribeNetwork,
} from './network/networkMonitor';
export { requireOnline } from './network/requireOnline';
export { serverNow } from './network/serverClock';
export { REQUEST_TIMEOUTS_MS, trackedFetch, trackedFetchText } from './network/trackedFetch';
export { useNetworkStatus } from './network/useNetworkStatus';
export { useOnReconnect, useOnReturn } from './network/useOnReconnect';
export { useReadAgainOnline } from './network/useReadAgainOnline';
export { alertsEnd } from './notifications/alertsEnd';
export { DEEP_LINK_OBJECT_TYPES, type DeepLinkObjectType } from './notifications/deepLinkObjectTypes';
export { deepLinkPath, type NotificationTarget, parseNotificationTarget } from './notifications/notificationTarget';
export { type DeepLinkResolution, type DeepLinkScreens, resolveDeepLink } from './notifications/resolveDeepLink';
export { type AlertCategory, StaffAlertSettings } from './notifications/StaffAlertSettings';
export { disableStaffPush, enableStaffPush, type StaffPushState } from './notifications/staffPush';
export { subscribeStaffNotificationTaps } from './notifications/subscribeStaffNotificationTaps';
export { useStaffPush } from './notifications/useStaffPush';
export { cachedGet } from './offline/cache/cachedGet';
export { cachedRead } from './offline/cache/cachedRead';
export { forgetCopies } from './offline/cache/forgetCopies';
export { isOfflineCacheablePath } from './offline/cache/isOfflineCacheablePath';
export { readCache, writeCache } from './offline/cache/readCache';
export { captureChatStorage } from './offline/journal/captureChatStorage';
export { assertQueueable } from './offline/queue/assertQueueable';
export { nextBackoffDelayMs, SYNC_BACKOFF_BASE_MS, SYNC_BACKOFF_CAP_MS } from './offline/queue/nextBackoffDelayMs';
export type { OfflineAction } from './offline/queue/offlineAction';
export {
  enableOfflineKinds,
  MERCHANT_OFFLINE_KINDS,
  OFFLINE_QUEUEABLE_KINDS,
  OfflineActionNotQueueableError,
  PUDO_OFFLINE_KINDS,
  RIDER_OFFLINE_KINDS,
} from './offline/queue/offlineKinds';
export {
  clearOfflineSecrets,
  discardOfflineAction,
  discardOfflineActionsWhere,
  enqueueOfflineAction,
  flushOfflineQueue,
  getOfflineQueue,
  lastOfflineRetryDelayMs,
  loadOfflineQueue,
  purgeExpiredPinActions,
  retryOfflineAction,
  setOfflineQueueSession,
  startOfflineQueue,
  subscribeOfflineQueue,
} from './offline/queue/offlineQueue';
export { offlineRetryScheduler } from './offline/queue/offlineRetryScheduler';
export type { QueueableAction } from './offline/queue/queueableAction';
export { PIN_ACTION_MAX_AGE_MS } from './offline/queue/queueRules';
export {
  CLIENT_OPERATION_HEADER,
  type OfflineReplayHandler,
  registerOfflineReplayHandler,
} from './offline/queue/replayHandlers';
export { useOfflineQueue } from './offline/queue/useOfflineQueue';
export { createNativeOfflineSealer } from './offline/sealer/createNativeOfflineSealer';
export { createWebOfflineKey } from './offline/sealer/createWebOfflineKey';
export { utf8Decode, utf8Encode } from './offline/sealer/utf8';
export { exactOfflineAccountKey } from './offline/storage/accountKey';
export {
  configureOfflineStorage,
  getOfflineStorage,
  migrateOfflineStorageToEncrypted,
  offlineEncryptionStatus,
  scopedKey,
} from './offline/storage/offlineStorage';
export { GoodsLine, goodsText, type OrderedThing } from './orders/GoodsLine';
export { EnterHandoverPin } from './orders/handover/EnterHandoverPin';
export { captureHandoverPlace, type HandoverPlace, setHandoverLocationSource } from './orders/handover/handoverPlace';
export { HandoverPanel } from './orders/handover/parcels/HandoverPanel';
export type { Handover, HandoverApi, HandoverCandidate } from './orders/handover/parcels/handover';
export { HANDOVER_STATUS_LABEL, PARCEL_STATUS_LABEL } from './orders/handover/parcels/handoverLabels';
export { type HandoverPin, ShowHandoverPin } from './orders/handover/ShowHandoverPin';
export { useServerClock } from './orders/handover/useServerClock';
export { OrderStatusLine } from './orders/OrderStatusLine';
export { type OrderedGoods, orderedThings } from './orders/orderedThings';
export {
  isOrderState,
  ORDER_STATUS_LABEL,
  type OrderAudience,
  type OrderState,
  orderStatusLabel,
} from './orders/orderStatusLabel';
export { ORDER_EXCEPTION_STATES, orderStatusTone } from './orders/orderStatusTone';
export { ORDER_STEPS, orderStepReached } from './orders/orderSteps';
export { orderWaitingOn } from './orders/orderWaitingOn';
export { PinDigits } from './orders/PinDigits';
export { PickupQrCode } from './orders/pickupQr/PickupQrCode';
export { decodePickupQr, encodePickupQr, PICKUP_QR_ERRORS } from './orders/pickupQr/pickupQr';
export { QrCode } from './orders/pickupQr/QrCode';
export { StatusLine } from './orders/StatusLine';
export { capturePropertyPosition } from './places/capturePropertyPosition';
export { allowClosePosition, closePosition } from './places/closePosition';
export { fitMapView } from './places/map/fitMapView';
export { MapboxMap } from './places/map/MapboxMap';
export { mapboxTileUrl } from './places/map/mapboxTileUrl';
export { currentMapboxToken, publicMapboxToken, setMapboxPublicToken } from './places/map/mapToken';
export { NamedAreaPicker } from './places/NamedAreaPicker';
export { MARK_IS_LOOSE, PlacePicker } from './places/picker/PlacePicker';
export { type PlaceCaptureMethod, type PlacePoint, validPlacePoint } from './places/placePoint';
export { placeText } from './places/placeText';
export { AppLockGate } from './security/appLock/AppLockGate';
export { AppLockSettings } from './security/appLock/AppLockSettings';
export {
  type AppLockStatus,
  appLockStatus,
  isAppLockEnabled,
  openDeviceSecuritySettings,
  setAppLockEnabled,
  unlockWithDevice,
} from './security/appLock/appLock';
export { createSessionVault } from './security/createSessionVault';
export { APP_LOCK_REPLY, isAppLockRequest } from './security/lockSettings/isAppLockRequest';
export { SecuritySettings } from './security/lockSettings/SecuritySettings';
export type { SessionVault } from './security/sessionVault';
export {
  type AuthChallenge,
  type AuthChallengeHandler,
  challengeFromError,
  refusalToAgent,
  resolveAuthChallenge,
  setAuthChallengeHandler,
} from './security/stepUp/authChallenge';
export type { LockMethod } from './security/stepUp/lockMethod';
export { PatternGrid } from './security/stepUp/PatternGrid';
export { SecurityProvider, useSecurityApi } from './security/stepUp/SecurityProvider';
export { StepUpSheet } from './security/stepUp/StepUpSheet';
export { createSecurityApi, type SecurityApi } from './security/stepUp/securityApi';
export { BusyView } from './states/BusyView';
export { EmptyState } from './states/EmptyState';
export { ErrorBoundary } from './states/ErrorBoundary';
export { failureOf } from './states/failureOf';
export { LoadError } from './states/LoadError';
export { LoadingSkeleton } from './states/LoadingSkeleton';
export { lazyPart } from './states/lazyPart';
export { MediaPlaceholder } from './states/MediaPlaceholder';
export { QueryState } from './states/QueryState';
export { SectionBoundary } from './states/SectionBoundary';
export { Skeleton } from './states/Skeleton';
export { Spinner } from './states/Spinner';
export { FrameWidthContext, useBreakpoint, useIsWide } from './surroundings/breakpoints';
export { ClosedContext } from './surroundings/ClosedContext';
export { GridCellContext } from './surroundings/GridCellContext';
export { PageScroll } from './surroundings/PageScroll';
export { PageScrollContext } from './surroundings/PageScrollContext';
export { scrollAgain } from './surroundings/scrollAgain';
export { useAppActive } from './surroundings/useAppActive';
export { useSafeInsets } from './surroundings/useSafeInsets';
export { useWindowInsets } from './surroundings/WindowInsets';
export { buildTheme, type Theme } from './theme/buildTheme';
export {
  colorMix,
  contrastRatio,
  hexToRgb,
  meetsAA,
  pickAccessibleTextColor,
  relativeLuminance,
} from './theme/colorMath';
export { FONT_SIZE } from './theme/fontSize';
export { INK, PALETTE, STATUS, WARM_STONE, WHITE } from './theme/palette';
export { pudoPartnersTheme } from './theme/pudoPartnersTheme';
export { StatusBarOn } from './theme/StatusBarOn';
export { LARGE_LETTERS, LargeLettersContext, ThemeProvider, useTheme } from './theme/ThemeProvider';
export { customerTheme, deliveryPartnersTheme, merchantsTheme, operationsTheme } from './theme/themes';
export { logoColors, statusColors, tintBackground, tintChrome, tintForeground } from './theme/tints';
export { BREAKPOINTS, TOKENS } from './theme/tokens';
export { TYPE, textStyle } from './theme/typeScale';
export { useReducedMotion } from './theme/useReducedMotion';
export { useSlideIn } from './theme/useSlideIn';
export type {
  BulkAction,
  BulkApplyRequest,
  BulkApplyResult,
  BulkPreview,
  BulkPreviewRequest,
} from './trade/collection/bulk/bulkChange';
export type {
  CollectionItem,
  CollectionTile,
  SellerCollectionPage,
  SellerCollectionQuery,
} from './trade/collection/collectionPage';
export { SellerCollection } from './trade/collection/SellerCollection';
export { statusTone } from './trade/collection/statusTone';
export { TradeUnitPicker } from './trade/TradeUnitPicker';
