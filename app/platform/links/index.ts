export { queueDeepLinks } from './links';
