export { BridgePassOfLeg } from './BridgePassOfLeg';
export {
  CrossBorderExpressBanner,
  CrossBorderExpressBanner as default,
  ZIVBannerTypes,
} from './CrossBorderExpressBanner';
