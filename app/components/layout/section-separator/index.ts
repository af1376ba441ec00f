export { default, default as SectionSeparator } from './SectionSeparator';
