export { default, default as ButtonFooter, type ButtonFooterProps } from './ButtonFooter';
