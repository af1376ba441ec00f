import type { GuideInput } from '../engine/Page';

export interface LegGuideInput extends GuideInput {
  passProps: GuideInput['passProps'] & { pnrCode: string; legCode: string };
}

const hasCodes = (input: GuideInput): input is LegGuideInput =>
  Boolean(input.passProps.pnrCode && input.passProps.legCode);

export default function ruleRequirePNRCodeAndLegCode(input: GuideInput): input is LegGuideInput {
  if (hasCodes(input)) return true;
  throw new Error('pnrCode or legCode not provided to next(this, {}) on flowObject');
}
