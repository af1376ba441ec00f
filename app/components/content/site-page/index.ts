export { default, default as SitePage } from './SitePage';
