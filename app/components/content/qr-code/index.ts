export { drawQrCode } from './drawQrCode';
export { QrCode } from './QrCode';
