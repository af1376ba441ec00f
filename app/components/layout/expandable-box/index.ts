export { default as ExpandableBox, type ExpandableBoxProps } from './ExpandableBox';
