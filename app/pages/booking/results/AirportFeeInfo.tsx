import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { AmountRow } from '#/components/layout/AmountRow';
import { FittedImage } from '#/components/layout/FittedImage';
import { Page } from '#/components/page/Page';
import { Strong, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_SEARCH_RESULT_TUA_DESCRIPTION_MODAL: {
      /** For one passenger. */
      price: number;
    };
  }
}

const AirportFeeInfo = ({
  componentId,
  price,
}: PropsOf<'BOOKING_FLIGHT_SEARCH_RESULT_TUA_DESCRIPTION_MODAL'>) => {
  const t = useTranslations();
  return (
    <Page background="white">
      <FittedImage source={images.TUA_AIR_TRAFFIC_CONTROL} style={styles.image} />
      <Text variant="display" level={1} center>
        <Strong>{t('NATIVE_TUA_DESCRIPTION_MODAL_TITLE')}</Strong>
      </Text>
      <Text center>{t('NATIVE_TUA_DESCRIPTION_MODAL_TEXT_1')}</Text>
      <Text tone="secondary" center>
        {t('NATIVE_TUA_DESCRIPTION_MODAL_TEXT_2')}
      </Text>
      <View style={styles.price}>
        <AmountRow
          name={<Text>{t('NATIVE_TUA_DESCRIPTION_MODAL_COST_PER_PASSENGER')}</Text>}
          amount={
            <Text variant="figure">
              {`${MessageFormat.formatCurrency(price)} `}
              <Text variant="caption">{MessageFormat.getCurrency()}</Text>
            </Text>
          }
        />
      </View>
      <ButtonGeneral
        size="big"
        style={styles.button}
        onPress={() => NavigationService.dismissModal(componentId)}
      >
        {t('NATIVE_TUA_DESCRIPTION_MODAL_CTA')}
      </ButtonGeneral>
      <Markdown styles={{ paragraph: styles.moreInfo }}>
        {t('NATIVE_TUA_DESCRIPTION_MODAL_MORE_INFO')}
      </Markdown>
    </Page>
  );
};

AirportFeeInfo.navigatorButtons = {
  leftButtons: [{ ...closeNavigationButton, color: colors.QV_BRAND_BLUE }],
};

export default AirportFeeInfo;

const styles = StyleSheet.create({
  image: { alignSelf: 'center' },
  button: { alignSelf: 'center', minWidth: 203 },
  price: {
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  moreInfo: { color: colors.GREY, textAlign: 'center' },
});
