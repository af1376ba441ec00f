export * from './PositionService';
export { position } from './position';
