export { RestrictedSSRModal } from './RestrictedSSRModal';
export { RestrictedServiceIcon } from './RestrictedServiceIcon';
