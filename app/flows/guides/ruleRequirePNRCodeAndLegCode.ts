import type { GuideInput } from '../engine/Page';

export interface LegGuideInput extends GuideInput {
  passProps: GuideInput['passProps'] & { pnrCode: string; legCode: string };
}

export default function ruleRequirePNRCodeAndLegCode(
  input: GuideInput,
): asserts input is LegGuideInput {
  const { pnrCode, legCode } = input.passProps;
  if (pnrCode && legCode) return;
  throw new Error('pnrCode or legCode not provided to next(this, {}) on flowObject');
}
