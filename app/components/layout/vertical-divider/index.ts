export { default, default as VerticalDivider } from './VerticalDivider';
