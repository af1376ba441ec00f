export { default } from './TravelerFrame';
