export { default } from './PageList.container';
