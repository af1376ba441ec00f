import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { useSafeAreaInsets } from 'react-native-safe-area-context';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { sumAmounts } from '#/models/base/money';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { UpsellBenefits, UpsellItem } from '#/services/content/fareContent';

import { generateTitles, getEstimatedPrice, getUpgradePrice } from '../shared/fares';
import { ReturnFareNote } from '../shared/fares/PriceNote';
import { UpgradePrice } from '../shared/fares/UpgradePrice';
import { type FareComparison, getFareComparison } from './getFareComparison';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ACCEPT_FARE_RESTRICTIONS: {
      leg: Leg;
      legFare: LegFareEstimate;
      upsellFare: LegFareEstimate;
      upsellData: Partial<UpsellBenefits>;
      isRoundTrip: boolean;
      continueWithSelectedFare: (fare: LegFareEstimate) => unknown;
    };
  }
}

const Header = ({ header, image, icon, fareTitle, title }: FareComparison) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: 24 + top, backgroundColor: colors[header] }]}>
      <View style={styles.badge}>
        {typeof image === 'string' ? (
          <CmsUrlIcon url={image} size={30} />
        ) : (
          image && <Image source={image} resizeMode="contain" style={styles.fareImage} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.name}>
          {icon && <Icon name={icon} color="WHITE" size={15} lineHeight={16} />}
          <Text tone="inverse">{fareTitle && t(fareTitle)}</Text>
        </View>
        <Text variant="heading" tone="inverse" level={1}>
          {title}
        </Text>
      </View>
    </View>
  );
};

const Benefit = ({ icon, title, description }: UpsellItem) => (
  <View style={styles.benefit}>
    <View style={styles.benefitIcon}>
      <CmsUrlIcon url={icon ?? ''} size={30} />
    </View>
    <View style={styles.texts}>
      <Markdown>{title ?? ''}</Markdown>
      {description ? <Markdown styles={{ paragraph: styles.quiet }}>{description}</Markdown> : null}
    </View>
  </View>
);

const AcceptFareRestrictions = (props: PropsOf<'BOOKING_ACCEPT_FARE_RESTRICTIONS'>) => {
  const { componentId, leg, legFare, upsellFare, isRoundTrip, continueWithSelectedFare } = props;
  const t = useTranslations();
  const [isOpen, setIsOpen] = useState(false);
  const data = getFareComparison({
    leg,
    currentFareType: legFare.fareType ?? '',
    upsellFareType: upsellFare.fareType ?? '',
    upsellData: props.upsellData,
  });
  const getPrice = (fare: LegFareEstimate) => getEstimatedPrice(fare, true) ?? 0;
  const difference = sumAmounts([getPrice(upsellFare), -getPrice(legFare)]);
  const continueWith = async (fare: LegFareEstimate) => {
    await NavigationService.dismissModal(componentId);
    await continueWithSelectedFare(fare);
  };
  const label = isRoundTrip ? 'ROUND_TRIP' : 'ONE_WAY';

  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <UpgradePrice
            name={t('NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_PRICE_LABEL_RECOMMENDED')}
            detail={t(`NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_PRICE_LABEL_${label}`)}
            amount={difference}
            currencyCode={legFare.estimate?.currency?.currencyCode}
          />
          <ReturnFareNote fare={upsellFare} isReturnPending={isRoundTrip} />
          <ButtonGeneral size="big" onPress={() => continueWith(upsellFare)}>
            {t('NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITH_UPGRADE', {
              fareTypeTitle: generateTitles({
                segments: leg.segments?.collection ?? [],
                fareType: upsellFare.fareType ?? '',
              }).cartTitle,
              price: getUpgradePrice(difference, upsellFare),
            })}
          </ButtonGeneral>
          <Link underline containerStyles={styles.link} onPress={() => continueWith(legFare)}>
            {t('NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE', {
              fareTypeTitle: data.declinedTitle ? t(data.declinedTitle) : '',
            })}
          </Link>
        </PageFooter>
      }
    >
      <Header {...data} />
      <Card paddingHorizontal={16} paddingVertical={2} marginTop={-40}>
        <ExpandableBox
          title={data.modalTitle ?? ''}
          expanded={isOpen}
          onToggle={() => setIsOpen(!isOpen)}
        >
          {data.fareBenefitsFrom.map(({ icon, title }, index) => (
            <View key={index} style={styles.missingBenefit}>
              <CmsUrlIcon url={icon ?? ''} size={20} />
              <Text tone="secondary" style={styles.texts}>
                {title}
              </Text>
            </View>
          ))}
        </ExpandableBox>
      </Card>
      <View>
        <View style={styles.name}>
          {data.upsellImage ? (
            <Image source={data.upsellImage} resizeMode="contain" style={styles.upsellImage} />
          ) : (
            data.upsellIcon && (
              <Icon name={data.upsellIcon} color={data.upsellColor} size={15} lineHeight={16} />
            )
          )}
          <Text variant="strong" color={colors[data.upsellColor]}>
            {data.upsellTitle && t(data.upsellTitle)}
          </Text>
        </View>
        <Text variant="heading" level={2}>
          {data.upsellHeadline}
        </Text>
      </View>
      {data.fareBenefitsTo.map((benefit, index) => (
        <Benefit key={index} {...benefit} />
      ))}
    </Page>
  );
};

export default AcceptFareRestrictions;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: -16,
    marginBottom: 0,
    padding: 16,
    paddingBottom: 40,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: colors.WHITE_10_ALPHA,
  },
  fareImage: { width: 30, height: 30 },
  upsellImage: { width: 16, height: 16 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  missingBenefit: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 12 },
  benefit: { flexDirection: 'row', gap: 12 },
  benefitIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  quiet: { color: colors.GREY },
  link: { alignSelf: 'center' },
});
