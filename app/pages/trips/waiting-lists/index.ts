export { default } from './WaitingLists';
