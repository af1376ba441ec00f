export { default, type PagerHandle } from './Pager';
export { PageTabs } from './PageTabs';
