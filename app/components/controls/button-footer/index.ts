export { default as ButtonFooter } from './ButtonFooter';
