export { RestrictedSSRModal } from './RestrictedSSRModal';
