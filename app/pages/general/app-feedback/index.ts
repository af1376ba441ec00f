export { default } from './AppFeedback';
