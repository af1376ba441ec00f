export { default } from './AppFeedback.container';
