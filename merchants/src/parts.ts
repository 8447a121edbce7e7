// For the gallery, which shows the screens also as a member of the business sees them.
export { beginAssistedWholesale, getBaseUrl, setBaseUrl } from './api/clientSession';
export { initializeMerchantClient } from './api/initializeMerchantClient';
export { OfferCard } from './buying/offers/OfferCard';
export { ClaimRow } from './claims/ClaimRow';
export { MERCHANT_TOOLS } from './merchantTools';
export { MerchantNavigationContext } from './navigation/MerchantNavigation';
export { type MerchantTools, MerchantToolsContext } from './navigation/MerchantTools';
export { parentOf } from './navigation/menus/parentOf';
export { routeAllowed } from './navigation/menus/routeAccess';
export { SellerPriceRequests } from './navigation/PriceRequests';
export { CommissionEstimate0211 } from './selling/commission/CommissionEstimate0211';
export { OrderProceeds } from './selling/proceeds/OrderProceeds';
export { SellerProcurementCards } from './selling/SellerProcurementCards';
export { AssistedWholesaleAuthProvider } from './session/AssistedWholesaleAuthProvider';
export { AuthProvider } from './session/AuthProvider';
export { useAuth } from './session/MerchantAuthContext';
export { WholesaleNavigation } from './shell/WholesaleNavigation';
export { wholesaleClaim } from './testing/claim';
