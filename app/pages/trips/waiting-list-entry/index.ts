export { default } from './WaitingListEntry';
