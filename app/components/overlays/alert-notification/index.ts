export { default, default as AlertNotification } from './AlertNotification';
