export { default, default as TerminalTag } from './TerminalTag';
