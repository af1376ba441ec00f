export { default } from './TravelerForm';
