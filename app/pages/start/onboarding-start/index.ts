export { default } from './OnboardingStart';
