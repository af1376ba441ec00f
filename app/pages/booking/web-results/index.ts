export { default } from './WebResults';
