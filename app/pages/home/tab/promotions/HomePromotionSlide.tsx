import { Image, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { goToNativePageOrWebview } from '#/components/content/goToNativePageOrWebview';
import { formatSliderPromotion, toImageUrl } from '#/components/content/formatPromotions';
import { openBookingLink } from '#/components/content/openBookingLink';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Touchable from '#/components/controls/touchable/Touchable';
import type { SlideTextArea } from '#/components/layout/Backdrop';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { metrics } from '#/config/theme';
import { useScreenId } from '#/platform/navigation';
import { toText } from '#/services/content/contentRecord';
import type { Promotion } from '#/reducers/promotions';
import { getContentImageSource } from '#/services/content/imageUrls';
import { PROMOTIONS_TYPES } from '#/services/promotionTables';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Slide, SlideTitle } from './Slide';
import { SlidePrice } from '#/components/content/SlidePrice';
import { slideStyles as styles } from './slideStyles';

const LOGO_SIZE = metrics.moderateScale(80);

interface Props {
  promotion: Promotion;
  onMeasure: (textArea: SlideTextArea) => void;
}

export const HomePromotionSlide = ({ promotion, onMeasure }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const { language, storefront } = useConfig();
  const content = formatSliderPromotion(promotion, 0);
  const { title, subtitle, price, currency, buttonText, type, url } = content;
  const hasPrice = type === PROMOTIONS_TYPES.A1_LARGE_GLOBAL_WITH_PRICE;
  const legal = toText(promotion.Legal_Primary);
  const logo = toImageUrl(promotion.SecondaryImage, { width: LOGO_SIZE, height: LOGO_SIZE });

  const name = hasPrice ? toText(promotion.Destination) : title;
  const open = () => {
    dispatch(
      TrackingActions.trackEventViewPromotion({ key: '0', title, type, clickAction: buttonText }),
    );
    if (openBookingLink(url, dispatch)) return undefined;
    return goToNativePageOrWebview({ str: url, componentId, language, storefront });
  };
  const showTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.ADDITIONAL_INFO,
      title: t('NATIVE_PAGETITLE_SUBMENU_TERMS_CONDITIONS'),
      passProps: { text: toText(promotion.Terminos_y_condiciones) },
    });

  return (
    <Slide onMeasure={onMeasure}>
      <Text tone="inverse">{toText(hasPrice ? promotion.Departure : promotion.Pretitle)}</Text>
      {hasPrice ? (
        <SlideTitle size={40} lines={2}>
          {name}
        </SlideTitle>
      ) : (
        <SlideTitle>{name}</SlideTitle>
      )}
      <Text tone="inverse" style={styles.intro}>
        {subtitle}
      </Text>
      {hasPrice && price !== null && (
        <SlidePrice {...{ price, currency }} from={t('NATIVE_UPGRADE_FROM')} size="offer" />
      )}
      <View style={styles.actions}>
        <ButtonGeneral
          accessibilityLabel={[buttonText, name].filter(Boolean).join(': ')}
          onPress={open}
          size="big"
          styleButton={styles.button}
        >
          {buttonText}
        </ButtonGeneral>
        {logo && (
          <Image
            accessible={false}
            resizeMode="contain"
            source={getContentImageSource(logo)}
            style={styles.mark}
          />
        )}
      </View>
      {legal !== '' && (
        <Touchable
          accessibilityLabel={`${legal}: ${name}`}
          onPress={showTerms}
          style={styles.legal}
        >
          <Text variant="caption" tone="inverse" style={styles.underlined}>
            {legal}
          </Text>
        </Touchable>
      )}
    </Slide>
  );
};
