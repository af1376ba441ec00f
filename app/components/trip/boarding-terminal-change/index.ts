export { default, default as BoardingTerminalChange } from './BoardingTerminalChange';
