export { default } from './LoadingPage';
