export { default as CollapsibleSubheader, SUBHEADER_HEIGHT } from './CollapsibleSubheader';
export { default as VisualItineraryStatus } from './VisualItineraryStatus';
export { default as VisualItineraryStatusList } from './VisualItineraryStatusList';
