export { default } from './Register.container';
