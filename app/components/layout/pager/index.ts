export { default, type PagerHandle } from './Pager';
export { PageDots } from './PageDots';
export { PageTabs } from './PageTabs';
