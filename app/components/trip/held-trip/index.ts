export { HeldTrip } from './HeldTrip';
