export { default, default as EmptyPage } from './EmptyPage';
