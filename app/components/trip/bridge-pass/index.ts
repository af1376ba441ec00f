export { BridgePassOfLeg } from './BridgePassOfLeg';
