export { default, default as ExpandableBox, type ExpandableBoxProps } from './ExpandableBox';
