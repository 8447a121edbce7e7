// What the gallery builds its shop from: there, a customer can be signed in and any screen be opened at once.

import { startProcessServices } from './api/processServices';

export { NavigationContainer } from '@react-navigation/native';
export { getApiBaseUrl, setBaseUrl } from './api/baseUrl';
export { CatalogueHome, CategoryGrid } from './catalogue/categories/CategoryGrid';
export { ChannelSwitch } from './catalogue/categories/ChannelSwitch';
export { EverydayShortcuts } from './catalogue/categories/EverydayShortcuts';
export { previewTree } from './catalogue/preview/previewTree';
export { catalogueTreeKey } from './catalogue/tree/treeQueries';
export { CartAvailabilityNotice } from './checkout/extras/CartAvailabilityNotice';
export { GiftFields } from './checkout/extras/GiftFields';
export { EMPTY_GIFT } from './checkout/extras/giftForm';
export { PointsBox } from './checkout/extras/PointsBox';
export type { CartPricing } from './checkout/pricing/cartPricing';
export { PricingRows } from './checkout/pricing/PricingRows';
export { PromoCodeBox } from './checkout/pricing/PromoCodeBox';
export { AssetListingTile } from './discovery/cards/AssetListingTile';
export { CardRow } from './discovery/cards/CardRow';
export { MarketListingCard } from './discovery/cards/MarketListingCard';
export { PropertyListingTile } from './discovery/cards/PropertyListingTile';
export { RestaurantTile } from './discovery/cards/RestaurantTile';
export { ShopProductCard } from './discovery/cards/ShopProductCard';
export { SearchClarification } from './discovery/clarification/SearchClarification';
export { BrowseFilterDrawer } from './discovery/filters/BrowseFilterDrawer';
export { Chip } from './discovery/listings/Chip';
export { ListingCards } from './discovery/listings/ListingCards';
export { BrowseOfferCard } from './discovery/offerCard/BrowseOfferCard';
export { BrowseTile } from './discovery/productSearch/BrowseTile';
export { ProductTiles } from './discovery/productSearch/ProductTiles';
export { HomeVerticalArt } from './discovery/verticalTiles/HomeVerticalArt';
export { HomeVerticalGrid } from './discovery/verticalTiles/HomeVerticalGrid';
export { PersonalSellRow } from './discovery/verticalTiles/PersonalSellRow';
export { VerticalIllustration } from './discovery/verticalTiles/VerticalIllustration';
export { VerticalTile } from './discovery/verticalTiles/VerticalTile';
export { AssetDiscoveryGroupPicture } from './motorsProperty/AssetDiscoveryGroupPicture';
export { BrowseFloatingCart } from './navigation/browseCart/BrowseFloatingCart';
export { BrowseHeaderCart } from './navigation/browseCart/BrowseHeaderCart';
export { ConsumerNavigation } from './navigation/ConsumerNavigation';
export { OrderExtrasSection } from './orders/extras/OrderExtrasSection';
export { PudoPickupSection } from './orders/pickupPoints/PudoPickupSection';
export { PrescriptionPhotos } from './orders/prescription/PrescriptionPhotos';
export { OrderPricingSection } from './orders/pricing/OrderPricingSection';
export { FoodPayment } from './payments/orderCard/FoodPayment';
export { OrderPaymentDeliverySection } from './payments/orderSection/OrderPaymentDeliverySection';
export { attempt, PENDING, paymentSummary } from './payments/testing/paymentSummary';
export { ProductVideoGallery } from './product/videos/ProductVideoGallery';
export { RestaurantRow } from './restaurants/list/RestaurantRow';
export { MealChoicePicker } from './restaurants/meals/MealChoicePicker';
export { AssistedAuthProvider } from './session/AssistedAuthProvider';
export { AuthProvider } from './session/AuthProvider';
export { useAuth } from './session/ConsumerAuthContext';
export { consumerSessionFromResponse } from './session/ConsumerSession';
export { openAssistedSession } from './session/openAssistedSession';
export { VERTICALS } from './verticals/verticals';

// Here a customer may sign in without an assisted session.
startProcessServices();
