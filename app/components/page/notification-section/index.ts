export { default, default as NotificationSection } from './NotificationSection';
