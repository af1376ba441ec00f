import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { ProfileHeaderStyleConfigEnum } from '#/components/account/cardPictures';
import { ButtonFlat } from '#/components/controls/button-flat';
import { Icon } from '#/components/controls/icon';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

import type { BagBenefit } from './benefits';

/** The card that gives the bags: that of a bank, or of the membership. */
export const pictureOf = ({ isOfTier, code }: BagBenefit) => {
  const pictures: Readonly<Record<string, keyof typeof images>> = ProfileHeaderStyleConfigEnum;
  const key = pictures[isOfTier ? `NORVANE_REWARDS_CARD_${code}` : code];
  return images[key ?? 'REDENTION_BENEFIT'];
};

const SHORT_NAMES: Readonly<Record<string, TranslationKey | undefined>> = {
  AMXPLT: 'NATIVE_BENEFIT_REDEEM_CARD_AMEX',
  SEIFNT: 'NATIVE_BENEFIT_REDEEM_CARD_SANTANDER',
};

interface NoticeProps {
  picture: ImageSourcePropType;
  title: string;
  baggages: number;
  /** How heavy one of the bags may be. */
  weight?: string;
  /** What they were taken from, once they are. */
  usedFrom?: string;
  /** Left out, there is no bag any more to use it for. */
  onUse?: () => unknown;
}

const Notice = ({ picture, title, baggages, weight = '', usedFrom, onUse }: NoticeProps) => {
  const t = useTexts();
  const hasRoom = useHasRoom();
  const isUsed = usedFrom !== undefined;
  const label = t('NATIVE_BENEFIT_REDEEM');
  return (
    <View style={[styles.notice, hasRoom && styles.inLine]}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <View style={hasRoom && styles.words}>
        <Text variant="strong" tone={isUsed ? 'ink' : 'good'}>
          {title}
        </Text>
        <Text variant="caption">{t('NATIVE_BENEFITS_FREE_BAGS', { baggages, weight })}</Text>
        {isUsed && <Text variant="caption">{`${t('NATIVE_REDEEM_CARD')}${usedFrom}.`}</Text>}
      </View>
      {isUsed && (
        <View style={styles.used}>
          <Icon name="GIFT" size={20} lineHeight={20} color="QV_GREEN" />
          <Text variant="strong" tone="good">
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

interface Props extends Pick<NoticeProps, 'weight' | 'onUse'> {
  benefit: BagBenefit;
}

/** Free bags of a tier or a card: how many there are, or that they are taken. */
export const BenefitNotice = ({ benefit, weight, onUse }: Props) => {
  const t = useTexts();
  const { name, bags, left } = benefit;
  const isUsed = left === 0;
  const shortKey = benefit.isOfTier ? 'NATIVE_BENEFIT_REDEEM_CARD_LQ' : SHORT_NAMES[benefit.code];
  const shortName = shortKey ? t(shortKey) : name;
  return (
    <Notice
      picture={pictureOf(benefit)}
      title={
        isUsed
          ? t('NATIVE_YOU_HAVE_A_CARD_BENEFIT')
          : t('NATIVE_YOU_HAVE_A_BENEFIT_2', { benefit: shortName })
      }
      baggages={left || bags}
      weight={weight}
      usedFrom={isUsed ? name : undefined}
      onUse={onUse}
    />
  );
};

interface SeveralProps extends Pick<NoticeProps, 'weight'> {
  benefits: readonly BagBenefit[];
  /** Lets the traveller choose one of them. */
  onChoose: () => unknown;
}

/** Stands for several benefits until one of them is used. */
export const SeveralBenefits = ({ benefits, weight, onChoose }: SeveralProps) => {
  const t = useTexts();
  return (
    <Notice
      picture={images.REDENTION_BENEFIT}
      title={t('NATIVE_YOU_HAVE_A_BENEFIT')}
      baggages={benefits.reduce((sum, { left }) => sum + left, 0)}
      weight={weight}
      onUse={onChoose}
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
  picture: { width: 48, height: 32 },
  words: { flex: 1, gap: 2 },
  use: { alignSelf: 'center' },
  used: { alignItems: 'center', gap: 4 },
});
