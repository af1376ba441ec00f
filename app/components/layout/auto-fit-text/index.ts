export { default as AutoFitText } from './AutoFitText';
