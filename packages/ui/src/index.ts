export { Logo } from './brand/Logo';
export { CampaignBadge } from './commerce/CampaignBadge';
export { CampaignSavings } from './commerce/CampaignSavings';
export { ChoiceCard } from './commerce/ChoiceCard';
export { CustomizationPicker } from './commerce/CustomizationPicker';
export { customizationExtra } from './commerce/customizationExtra';
export type { CustomizationOption, CustomizationValue } from './commerce/customizationOption';
export { customizationProblem } from './commerce/customizationProblem';
export { ListingFactsPresentation } from './commerce/ListingFactsPresentation';
export { ListingGalleryPresentation } from './commerce/ListingGalleryPresentation';
export { PaymentMethodChoice } from './commerce/PaymentMethodChoice';
export { PriceSummary } from './commerce/PriceSummary';
export { QuantityStepper } from './commerce/QuantityStepper';
export { StepSection } from './commerce/StepSection';
export { Button } from './controls/buttons/Button';
export { isTextOnly } from './controls/buttons/isTextOnly';
export { WarningIcon } from './controls/buttons/WarningIcon';
export { Badge } from './controls/cards/Badge';
export { Card } from './controls/cards/Card';
export { InlineAlert } from './controls/cards/InlineAlert';
export { PageHeader } from './controls/cards/PageHeader';
export { StatCard } from './controls/cards/StatCard';
export { ConfirmButton } from './controls/dialogs/ConfirmButton';
export { ConfirmDialog } from './controls/dialogs/ConfirmDialog';
export { Modal } from './controls/dialogs/Modal';
export { ICON_PICTURES_COMPLETE, Icon } from './controls/icons/Icon';
export { iconForCategory } from './controls/icons/iconForCategory';
export { ICON_NAMES, type IconName } from './controls/icons/iconNames';
export { NumberInput } from './controls/inputs/NumberInput';
export { SearchField } from './controls/inputs/SearchField';
export { Select } from './controls/inputs/Select';
export type { SelectOption } from './controls/inputs/selectOption';
export { TextInput } from './controls/inputs/TextInput';
export { KeyValueList } from './controls/lists/KeyValueList';
export { ListGroup } from './controls/lists/ListGroup';
export { ListRow } from './controls/lists/ListRow';
export { Table } from './controls/tables/Table';
export type { TableColumn } from './controls/tables/tableColumn';
export { Tabs } from './controls/tabs/Tabs';
export type { TabItem } from './controls/tabs/tabItem';
export { Text } from './controls/text/Text';
export { ThemedText } from './controls/text/ThemedText';
export { campaignDiscount } from './format/campaignDiscount';
export { formatDate, formatDateTime, formatTime } from './format/formatDate';
export { formatNumber, formatUgx } from './format/formatUgx';
export { BackLink } from './layout/BackLink';
export { useBreakpoint, useIsWide } from './layout/breakpoints';
export { Divider } from './layout/Divider';
export { Grid } from './layout/Grid';
export { GridCellContext } from './layout/GridCellContext';
export { BottomNav } from './layout/navigation/BottomNav';
export { HeaderAction } from './layout/navigation/HeaderAction';
export { NavShell } from './layout/navigation/NavShell';
export { navColors } from './layout/navigation/navColors';
export type { NavItem } from './layout/navigation/navItem';
export { SideNav } from './layout/navigation/SideNav';
export { useSafeInsets } from './layout/navigation/useSafeInsets';
export { useWideLayout, WIDE_LAYOUT_MIN_WIDTH } from './layout/navigation/useWideLayout';
export { Row } from './layout/Row';
export { Screen } from './layout/Screen';
export { ScreenContainer } from './layout/ScreenContainer';
export { Section } from './layout/Section';
export { SplitView } from './layout/SplitView';
export { Stack } from './layout/Stack';
export { Toolbar } from './layout/Toolbar';
export { PinInput } from './media/PinInput';
export { type PickedImage, pickImage } from './media/pickImage';
export { type PickedVideo, pickVideo } from './media/pickVideo';
export { RemoteImage } from './media/RemoteImage';
export { sanitizePin } from './media/sanitizePin';
export { EmptyState } from './states/EmptyState';
export { ErrorBoundary } from './states/ErrorBoundary';
export { errorMessage } from './states/errorMessage';
export { LoadError } from './states/LoadError';
export { LoadingSkeleton } from './states/LoadingSkeleton';
export { MediaPlaceholder } from './states/MediaPlaceholder';
export { QueryState } from './states/QueryState';
export { SectionBoundary } from './states/SectionBoundary';
export { Skeleton } from './states/Skeleton';
export { buildTheme, type Theme } from './theme/buildTheme';
export {
  colorMix,
  contrastRatio,
  hexToRgb,
  meetsAA,
  pickAccessibleTextColor,
  relativeLuminance,
} from './theme/colorMath';
export { INK, PALETTE, STATUS, WARM_STONE, WHITE } from './theme/palette';
export { ThemeProvider, useTheme } from './theme/ThemeProvider';
export {
  customerTheme,
  deliveryPartnersTheme,
  merchantsTheme,
  operationsTheme,
  pudoPartnersTheme,
} from './theme/themes';
export { logoColors, statusColors, tintBackground, tintChrome, tintForeground } from './theme/tints';
export { BREAKPOINTS, TOKENS } from './theme/tokens';
export { FONT_SIZE, TYPE, textStyle } from './theme/typeScale';
export { useReducedMotion } from './theme/useReducedMotion';
