export { ApiError } from '@marevo/ui/client';
