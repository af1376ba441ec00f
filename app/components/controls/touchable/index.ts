export { default, default as Touchable, type TouchableProps } from './Touchable';
