export { collectLinks } from './links';
