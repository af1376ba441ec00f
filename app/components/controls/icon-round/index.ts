export { default as IconRound } from './IconRound';
