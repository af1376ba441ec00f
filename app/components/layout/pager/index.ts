export { default, NEIGHBOR_GAP, type PagerHandle } from './Pager';
export { Carousel } from './Carousel';
export { PageDots } from './PageDots';
export { PageTabs } from './PageTabs';
