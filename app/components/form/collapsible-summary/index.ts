export { default as CollapsibleSummaryBox } from './CollapsibleSummaryBox';
export { default as CollapsibleSummaryText } from './CollapsibleSummaryText';
