export { default } from './AddCard.container';
