export { default, default as Icon, type IconProps } from './Icon';
