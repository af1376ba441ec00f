import { Image, StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { Toggle } from '#/components/controls/toggle';
import Card from '#/components/layout/card/Card';
import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Text, tones, useTranslations } from '#/components/text';
import { colors, colorsKeyMap } from '#/config/theme';
import { images } from '#/config/theme/images';
import { BrandedFareIcons, getFareStyle } from '#/models/booking/brandedFareStyles';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';

import { BenefitList, generateFareBenefits, useGenerateTitles } from '../../shared/fares';

export interface FareInfoCardProps {
  family: FareType;
  leg: Leg;
  fareTypeBenefits: FareTypeBenefits;
}

const FareIcon = ({
  family,
  isLight,
  url,
}: {
  family: FareType;
  isLight: boolean;
  url?: string;
}) => {
  if (isLight)
    return <Icon name="FARE_ALTIVA_LIGHT" color="FARE_CONFORT" size={20} lineHeight={24} />;
  if (family === 'FIRST_FL') {
    return <Image source={images.ALTIVA_CROWN_FARE_ICON_WITH_COLOR} style={styles.fareImage} />;
  }
  if (url) return <CmsUrlIcon url={url} size={24} />;
  const color = colorsKeyMap[getFareStyle(family).accent];
  return (
    <Icon name={BrandedFareIcons[family] ?? 'FARE_BASIC'} color={color} size={20} lineHeight={24} />
  );
};

const FareHeader = ({ family, leg, fareTypeBenefits }: FareInfoCardProps) => {
  const t = useTranslations();
  const isPremium = family.startsWith('FIRST');
  const isLight = family === 'FIRST_FL' && leg.hasAllAltivaLightSegments();
  const { title, subtitle, isColor } = useGenerateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: family,
  });
  const premiumCabin = isLight
    ? 'NATIVE_FARE_INFO_CARD_EMPTY_MIDDLE_ROW'
    : 'NATIVE_COMPARE_FARES_ALTIVA_CABIN';
  const cabin = isPremium ? premiumCabin : 'NATIVE_COMPARE_FARES_TOURIST_CABIN';
  return (
    <View style={styles.row}>
      <FareIcon family={family} isLight={isLight} url={fareTypeBenefits[family]?.fareIcon} />
      <View style={styles.texts}>
        <Text variant="heading" level={2} color={getFareStyle(family).accent}>
          {title && t(title)}
        </Text>
        <Markdown styles={{ paragraph: tones[isColor ? 'warning' : 'secondary'] }}>
          {t(subtitle ?? cabin)}
        </Markdown>
      </View>
    </View>
  );
};

export const FareInfoCard = (props: FareInfoCardProps) => {
  const { family, leg, fareTypeBenefits } = props;
  const t = useTranslations();
  const [isFlexible, setIsFlexible] = useLayoutAnimationState(false);
  const isBasic = family === 'COACH_EC';
  const label = t(`NATIVE_COMPARE_FARES_SWITCH_LABEL${isBasic ? '_BASIC' : ''}`);
  const { benefits } = generateFareBenefits({
    fareTypeBenefits,
    segments: leg.segments?.collection ?? [],
    fareType: family,
  });
  const content = fareTypeBenefits[family];
  // The conditions below describe these, so the list of benefits leaves them out.
  const conditionNames = content?.plainConditions?.benefits.map(({ name }) => name) ?? [];
  const conditions = isFlexible ? content?.flexibleConditions : content?.plainConditions;
  return (
    <Card padding={0} style={[styles.card, { backgroundColor: getFareStyle(family).background }]}>
      <View style={[styles.switch, isFlexible ? styles.flexible : styles.plain]}>
        <Text tone={isBasic ? 'secondary' : 'default'} style={styles.texts}>
          {label}
        </Text>
        <Toggle
          accessibilityLabel={label}
          disabled={isBasic}
          value={isFlexible}
          onValueChange={setIsFlexible}
        />
      </View>
      <View style={styles.section}>
        <FareHeader {...props} />
        <BenefitList
          benefits={benefits.filter(({ name }) => !conditionNames.includes(name))}
          leg={leg}
          fareType={family}
        />
      </View>
      {conditions && (
        <View style={[styles.section, isFlexible ? styles.flexible : styles.plain]}>
          <Text variant="title" level={3}>
            {conditions.title}
          </Text>
          <BenefitList benefits={conditions.benefits} leg={leg} fareType={family} />
        </View>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  section: { gap: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1 },
  fareImage: { width: 28, height: 28 },
  plain: { backgroundColor: colors.WHITE },
  flexible: { backgroundColor: colors.QV_LIGHT_GREEN },
});
