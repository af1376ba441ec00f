export { default as VisualFlightSectionDescription } from './VisualFlightSectionDescription';
