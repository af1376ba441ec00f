export { default, default as IconRound, type IconRoundProps } from './IconRound';
