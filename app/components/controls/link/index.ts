export { default as Link, type LinkProps } from './Link';
