export { BottomMessage, BottomMessagePositions } from './BottomMessage';
