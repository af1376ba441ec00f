export { default } from './BaggagePolicy';
