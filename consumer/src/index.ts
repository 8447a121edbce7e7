import './api/processServices';

export { ConsumerCommerce } from './ConsumerCommerce';
