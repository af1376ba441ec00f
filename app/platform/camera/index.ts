export { requestCameraPermission } from './permission';
