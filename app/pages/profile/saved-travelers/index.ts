export { default } from './SavedTravelers';
