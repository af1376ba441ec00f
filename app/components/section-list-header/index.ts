export { default, default as SectionListHeader } from './SectionListHeader';
