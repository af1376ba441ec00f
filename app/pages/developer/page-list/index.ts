export { default } from './PageList';
