export {
  default,
  default as InputText,
  type InputTextHandle,
  type InputTextProps,
} from './InputText';
