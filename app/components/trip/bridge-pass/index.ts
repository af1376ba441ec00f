export { LegBridgePass } from './LegBridgePass';
