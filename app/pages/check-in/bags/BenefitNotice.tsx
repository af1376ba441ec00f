import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';

import type { BagBenefit } from './benefits';

interface Props {
  benefit: BagBenefit;
  /** How heavy one of its bags may be. */
  weight?: string;
  /** Whose it is, where several travellers are asked together. */
  owner?: string;
  /** Left out, there is no bag any more to use it for. */
  onUse?: () => unknown;
}

/** Free bags of a tier or a card: how many there are, or that they are taken. */
export const BenefitNotice = ({ benefit, weight = '', owner, onUse }: Props) => {
  const t = useTexts();
  const { name, left } = benefit;
  if (left === 0) {
    return (
      <Notice kind="good" title={t('NATIVE_YOU_HAVE_A_CARD_BENEFIT')}>
        {`${t('NATIVE_REDEEM_CARD')}${name}.`}
      </Notice>
    );
  }
  const title = t('NATIVE_YOU_HAVE_A_BENEFIT_2', { benefit: name });
  return (
    <Notice
      kind="good"
      title={owner ? `${owner}: ${name}` : title}
      action={onUse && { label: t('NATIVE_BENEFIT_REDEEM'), isNamed: true, onPress: onUse }}
    >
      {t('NATIVE_BENEFITS_FREE_BAGS', { baggages: left, weight })}
    </Notice>
  );
};
