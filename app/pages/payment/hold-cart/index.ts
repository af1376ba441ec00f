export { default } from './HoldCart';
