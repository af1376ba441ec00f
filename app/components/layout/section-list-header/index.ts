export {
  default,
  default as SectionListHeader,
  type SectionListHeaderProps,
} from './SectionListHeader';
