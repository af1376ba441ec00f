export { CancelledFlight } from './CancelledFlight';
