export { WholesaleCommerce } from './WholesaleCommerce';
