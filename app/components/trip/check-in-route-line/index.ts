export {
  default,
  default as VisualFlightSectionDescription,
} from './VisualFlightSectionDescription';
