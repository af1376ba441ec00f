export type ConnectionListener = (isConnected: boolean) => void;

export { isConnected, onConnectionChange } from './network';
