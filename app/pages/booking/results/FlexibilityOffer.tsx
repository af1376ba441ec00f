import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';
import { YesNoButtons } from '#/components/controls/YesNoButtons';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useScreenName } from '#/components/page/useScreenName';
import { Text, useTranslations } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { useBackPress } from '#/platform/navigation';
import type { TripSummary } from '#/services/content/tripSummary';
import { retrieveUpsellBenefits } from '#/store/api/upsellBenefitActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getStorefrontData } from '#/store/sessionSelectors';

import { UpgradePrice } from '../shared/fares/UpgradePrice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLEXIBILITY_UPSELL_MODAL: {
      /** What one adult pays in addition, for all legs. */
      priceDifference: number;
      currency: string;
      /** Both functions must close the modal. */
      onUpsellAccept: (componentId: string) => unknown;
      onUpsellCancel: (componentId: string) => unknown;
      onBack: () => unknown;
    };
  }
}

const Header = ({ subtitle, headline }: TripSummary) => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: 24 + top }]}>
      {subtitle && (
        <View style={styles.badge}>
          <Icon name="TRANSIT_EXCHANGE" color="WHITE" size={12} lineHeight={17} />
          <Text variant="caption" tone="inverse">
            {subtitle}
          </Text>
        </View>
      )}
      <Text variant="heading" tone="inverse" level={1}>
        {headline}
      </Text>
    </View>
  );
};

const Benefit = ({ iconUrl, text }: { iconUrl?: string; text?: string }) =>
  iconUrl && text ? (
    <View style={styles.benefit}>
      <View style={styles.icon}>
        <CmsUrlIcon url={iconUrl} size={28} />
      </View>
      <Text variant="lead" style={styles.text}>
        {text}
      </Text>
    </View>
  ) : null;

const FlexibilityOffer = (props: PropsOf<'BOOKING_FLEXIBILITY_UPSELL_MODAL'>) => {
  const { componentId, priceDifference, currency, onUpsellAccept, onUpsellCancel } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefrontId = useSelector(getStorefrontData)?.storefrontId ?? '';
  const { data, isRetrievingBenefits } = useSelector(
    ({ upsellBenefits }: RootState) => upsellBenefits,
  );
  useEffect(() => void dispatch(retrieveUpsellBenefits(storefrontId)), [dispatch, storefrontId]);
  // Screen readers need a name when the modal opens, before its content has loaded.
  useScreenName(data?.headline || t('NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_CTA_ACCEPT'));
  useBackPress(() => {
    props.onBack();
    return false;
  });
  if (isRetrievingBenefits) return <LoadingIndicator />;

  return (
    <Page
      background="white"
      header={<Header {...data} />}
      footer={
        <PageFooter>
          <UpgradePrice
            name={t('NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_PRICE_LABEL_1')}
            detail={t('NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_PRICE_LABEL_2_ROUND_TRIP')}
            amount={priceDifference}
            currencyCode={currency}
          />
          <YesNoButtons
            yes={{
              text: t('NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_CTA_ACCEPT'),
              onPress: () => onUpsellAccept(componentId),
            }}
            no={{
              text: t('NATIVE_BOOKING_MODAL_UPGRADE_FLEXIBLE_CTA_CANCEL'),
              onPress: () => onUpsellCancel(componentId),
            }}
          />
        </PageFooter>
      }
    >
      <Benefit iconUrl={data?.imageBenefit_1?.src} text={data?.beneficio_1} />
      <Benefit iconUrl={data?.imageBenefit_2?.src} text={data?.beneficio_2} />
      <Benefit iconUrl={data?.imageBenefitTripsummary?.src} text={data?.beneficio_3} />
    </Page>
  );
};

export default FlexibilityOffer;

const styles = StyleSheet.create({
  header: {
    alignItems: 'flex-start',
    gap: 12,
    padding: 16,
    paddingBottom: 24,
    backgroundColor: colors.FLEXIBLE_UPSELL,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: colors.WHITE_10_ALPHA,
  },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  text: { flex: 1 },
});
