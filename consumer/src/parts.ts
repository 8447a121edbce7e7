// What the gallery builds its shop from: there, a customer can be signed in and any screen be opened at once.

import { startProcessServices } from './api/processServices';

export { NavigationContainer } from '@react-navigation/native';
export { getApiBaseUrl, setBaseUrl } from './api/baseUrl';
export type { ShopAssistantBlockContext } from './assistant/blocks/BlockContext';
export { BlockRenderer, RENDERED_BLOCK_TYPES } from './assistant/blocks/BlockRenderer';
export { WhatIKnow } from './assistant/memory/WhatIKnow';
export { startConsumerOfflineSync } from './assistant/talk/offlineDrafts';
export { BrowseFloatingCart } from './cart/browseCart/BrowseFloatingCart';
export { BrowseHeaderCart } from './cart/browseCart/BrowseHeaderCart';
export { CatalogueHome, CategoryGrid } from './catalogue/categories/CategoryGrid';
export { ChannelSwitch } from './catalogue/categories/ChannelSwitch';
export { EverydayShortcuts } from './catalogue/categories/EverydayShortcuts';
export { previewTree } from './catalogue/preview/previewTree';
export { catalogueTreeKey } from './catalogue/tree/treeQueries';
export { CartAvailabilityNotice } from './checkout/extras/CartAvailabilityNotice';
export { GiftFields } from './checkout/extras/GiftFields';
export { EMPTY_GIFT } from './checkout/extras/giftForm';
export { PointsBox } from './checkout/extras/PointsBox';
export { PricingRows } from './checkout/pricing/PricingRows';
export { PromoCodeBox } from './checkout/pricing/PromoCodeBox';
export { RestaurantTile } from './discovery/cards/RestaurantTile';
export { ShopProductCard } from './discovery/cards/ShopProductCard';
export { SearchClarification } from './discovery/clarification/SearchClarification';
export { BrowseFilterDrawer } from './discovery/filters/BrowseFilterDrawer';
export { ListingCards } from './discovery/listings/ListingCards';
export { BrowseOfferCard } from './discovery/offerCard/BrowseOfferCard';
export { BrowseTile } from './discovery/productSearch/BrowseTile';
export { ProductTiles } from './discovery/productSearch/ProductTiles';
export { HomeVerticalArt } from './discovery/verticalTiles/HomeVerticalArt';
export { HomeVerticalGrid } from './discovery/verticalTiles/HomeVerticalGrid';
export { PersonalSellRow } from './discovery/verticalTiles/PersonalSellRow';
export { VerticalIllustration } from './discovery/verticalTiles/VerticalIllustration';
export { VerticalTile } from './discovery/verticalTiles/VerticalTile';
export { AssetAssistant } from './motorsProperty/AssetAssistant';
export { AssetDiscoveryGroupPicture } from './motorsProperty/AssetDiscoveryGroupPicture';
export { AssetListingTile } from './motorsProperty/cards/AssetListingTile';
export { PropertyListingTile } from './motorsProperty/cards/PropertyListingTile';
export type { ScreenTarget } from './navigation/openScreen';
export { OrderExtrasSection } from './orders/extras/OrderExtrasSection';
export { FoodCollection } from './orders/food/FoodCollection';
export { FoodHandover } from './orders/food/FoodHandover';
export { FoodProgressCard } from './orders/food/FoodProgressCard';
export { foodOrderView } from './orders/food/foodOrderView';
export { FoodCase } from './orders/food/help/FoodCase';
export { FoodRefunds } from './orders/food/help/FoodRefunds';
export { OrderHelp0157 } from './orders/help/OrderHelp0157';
export { SecureLocations0157 } from './orders/help/SecureLocations0157';
export { DestinationChoiceSection } from './orders/logistics/DestinationChoiceSection';
export { OrderLogisticsSection } from './orders/logistics/OrderLogisticsSection';
export { OrderPackagesSection } from './orders/parcels/OrderPackagesSection';
export { OrderStructureCard } from './orders/parcels/OrderStructureCard';
export { ReadyForCollectionCard } from './orders/parcels/ReadyForCollectionCard';
export { PudoPickupSection } from './orders/pickupPoints/PudoPickupSection';
export { PrescriptionPhotos } from './orders/prescription/PrescriptionPhotos';
export { OrderPricingSection } from './orders/pricing/OrderPricingSection';
export { OrderPrivacy0155 } from './orders/privacy/OrderPrivacy0155';
export { ReturnPreviewBlock } from './orders/returns/blocks/ReturnPreviewBlock';
export { ReturnRecordBlock } from './orders/returns/blocks/ReturnRecordBlock';
export { OrderReturnsSection } from './orders/returns/OrderReturnsSection';
export { SupportContact } from './orders/support/SupportContact';
export { OrderTrust0154 } from './orders/trust/OrderTrust0154';
export { InstalmentPurchases } from './payments/instalments/InstalmentPurchases';
export { PayBitByBitPreview } from './payments/instalments/PayBitByBitPreview';
export { FoodPayment } from './payments/orderCard/FoodPayment';
export { OrderPaymentDeliverySection } from './payments/orderSection/OrderPaymentDeliverySection';
export { attempt, PENDING, paymentSummary } from './payments/testing/paymentSummary';
export { OfferDetailsSection } from './product/offerDetails/OfferDetailsSection';
export { VariantPicker } from './product/offerDetails/VariantPicker';
export { OrderReviews } from './product/reviews/OrderReviews';
export { StoreProductCard } from './product/store/StoreProductCard';
export { ProductVideoGallery } from './product/videos/ProductVideoGallery';
export { NotificationPreferences } from './profile/notifications/NotificationPreferences';
export {
  isPushSupported,
  registerForPushNotifications,
  subscribeNotificationTaps,
} from './profile/notifications/pushRegistration';
export { AccountPolicy0157 } from './profile/policies/notices/AccountPolicy0157';
export type { CartPricing } from './records/checkout/cartPricing';
export { RestaurantRow } from './restaurants/list/RestaurantRow';
export { MealChoicePicker } from './restaurants/meals/MealChoicePicker';
export { Chip } from './search/Chip';
export { CardRow } from './search/cards/CardRow';
export { MarketListingCard } from './search/cards/MarketListingCard';
export { AiCommerce } from './selling/aiChat/AiCommerce';
export { AssistedAuthProvider } from './session/AssistedAuthProvider';
export { AuthProvider } from './session/AuthProvider';
export { useAuth } from './session/ConsumerAuthContext';
export { consumerSessionFromResponse } from './session/ConsumerSession';
export { openAssistedSession } from './session/openAssistedSession';
export { ConsumerNavigation } from './shell/ConsumerNavigation';
export { VERTICALS } from './verticals/verticals';

// Here a customer may sign in without an assisted session.
startProcessServices();
