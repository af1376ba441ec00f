import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { ProfileHeaderStyleConfigEnum } from '#/components/account/cardImages';
import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import Icon from '#/components/controls/icon/Icon';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

import type { BagBenefit } from './benefits';

export const getBenefitImage = ({ isTierBenefit, code }: BagBenefit) => {
  const imageKeys: Readonly<Record<string, keyof typeof images>> = ProfileHeaderStyleConfigEnum;
  const key = imageKeys[isTierBenefit ? `NORVANE_REWARDS_CARD_${code}` : code];
  return images[key ?? 'REDENTION_BENEFIT'];
};

const SHORT_NAMES: Readonly<Record<string, TranslationKey | undefined>> = {
  AMXPLT: 'NATIVE_BENEFIT_REDEEM_CARD_AMEX',
  SEIFNT: 'NATIVE_BENEFIT_REDEEM_CARD_SANTANDER',
};

interface NoticeLayoutProps {
  image: ImageSourcePropType;
  title: string;
  baggages: number;
  weight?: string;
  redeemedBenefitName?: string;
  onUse?: () => unknown;
}

const NoticeLayout = ({
  image,
  title,
  baggages,
  weight = '',
  redeemedBenefitName,
  onUse,
}: NoticeLayoutProps) => {
  const t = useTranslations();
  const hasEnoughWidth = useHasEnoughWidth();
  const isUsed = redeemedBenefitName !== undefined;
  const label = t('NATIVE_BENEFIT_REDEEM');
  return (
    <View style={[styles.notice, hasEnoughWidth && styles.inLine]}>
      <Image source={image} resizeMode="contain" style={styles.image} />
      <View style={hasEnoughWidth && styles.text}>
        <Text variant="strong" tone={isUsed ? 'default' : 'success'}>
          {title}
        </Text>
        <Text variant="caption">{t('NATIVE_BENEFITS_FREE_BAGS', { baggages, weight })}</Text>
        {isUsed && (
          <Text variant="caption">{`${t('NATIVE_REDEEM_CARD')}${redeemedBenefitName}.`}</Text>
        )}
      </View>
      {isUsed && (
        <View style={styles.used}>
          <Icon name="GIFT" size={20} lineHeight={20} color="QV_GREEN" />
          <Text variant="strong" tone="success">
            {t('NATIVE_BENEFIT_REDEEMED')}
          </Text>
        </View>
      )}
      {!isUsed && onUse && (
        <ButtonFlat
          isFullWidth={false}
          accessibilityLabel={`${label}: ${title}`}
          style={styles.use}
          onPress={onUse}
        >
          {label}
        </ButtonFlat>
      )}
    </View>
  );
};

interface Props extends Pick<NoticeLayoutProps, 'weight' | 'onUse'> {
  benefit: BagBenefit;
}

export const BenefitNotice = ({ benefit, weight, onUse }: Props) => {
  const t = useTranslations();
  const { name, bags, remaining } = benefit;
  const isUsed = remaining === 0;
  const shortKey = benefit.isTierBenefit
    ? 'NATIVE_BENEFIT_REDEEM_CARD_LQ'
    : SHORT_NAMES[benefit.code];
  const shortName = shortKey ? t(shortKey) : name;
  return (
    <NoticeLayout
      image={getBenefitImage(benefit)}
      title={
        isUsed
          ? t('NATIVE_YOU_HAVE_A_CARD_BENEFIT')
          : t('NATIVE_YOU_HAVE_A_BENEFIT_2', { benefit: shortName })
      }
      baggages={remaining || bags}
      weight={weight}
      redeemedBenefitName={isUsed ? name : undefined}
      onUse={onUse}
    />
  );
};

interface CombinedBenefitNoticeProps extends Pick<NoticeLayoutProps, 'weight'> {
  benefits: readonly BagBenefit[];
  onOpenPicker: () => unknown;
}

export const CombinedBenefitNotice = ({
  benefits,
  weight,
  onOpenPicker,
}: CombinedBenefitNoticeProps) => {
  const t = useTranslations();
  return (
    <NoticeLayout
      image={images.REDENTION_BENEFIT}
      title={t('NATIVE_YOU_HAVE_A_BENEFIT')}
      baggages={benefits.reduce((sum, { remaining }) => sum + remaining, 0)}
      weight={weight}
      onUse={onOpenPicker}
    />
  );
};

const styles = StyleSheet.create({
  notice: {
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: colors.QV_LIGHT_GREEN,
  },
  inLine: { flexDirection: 'row', alignItems: 'center' },
  image: { width: 48, height: 32 },
  text: { flex: 1, gap: 2 },
  use: { alignSelf: 'center' },
  used: { alignItems: 'center', gap: 4 },
});
