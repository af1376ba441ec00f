export { default as CollapsibleSubheader } from './CollapsibleSubheader';
export { default, default as VisualItineraryStatus } from './VisualItineraryStatus';
export { default as VisualItineraryStatusList, type StepEntry } from './VisualItineraryStatusList';
