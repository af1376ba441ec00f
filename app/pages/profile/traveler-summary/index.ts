export { default } from './TravelerSummary';
