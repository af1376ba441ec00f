export { default } from './Manage';
