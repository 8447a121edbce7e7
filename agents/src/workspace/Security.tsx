export { MarevoPasswordSecurity as Security } from '@marevo/ui';
