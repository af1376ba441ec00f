export { default } from './EditCard';
