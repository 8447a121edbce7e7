export { ConsumerCommerce } from './ConsumerCommerce';
