export { default } from './HeldCart';
