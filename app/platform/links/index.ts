export { getFirstLink, onLink } from './links';
