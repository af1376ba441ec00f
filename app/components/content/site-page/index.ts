export { default as SitePage } from './SitePage';
export { MemberSitePage } from './MemberSitePage';
