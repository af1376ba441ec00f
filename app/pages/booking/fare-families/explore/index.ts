export { default } from './ExploreFares';
