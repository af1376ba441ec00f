export { default, default as AutoFitText } from './AutoFitText';
