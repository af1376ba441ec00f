export { default, type PagerHandle } from './Pager';
