export { overlayPurchaseOrder } from './overlayPurchaseOrder';
export { topBlueBar } from './topBlueBar';
