export { default } from './OnboardingStart.container';
