export { default } from './SelectModal.container';
