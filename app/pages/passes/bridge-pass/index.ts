export { default } from './BridgePasses';
