import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { Toggle } from '#/components/controls/toggle';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';

import { useAirportFee } from './AirportFeeProvider';

interface Props {
  /** For one passenger. */
  fee: number;
}

export const FeeSwitch = memo(({ fee }: Props) => {
  const t = useTranslations();
  const [withFee, setWithFee] = useAirportFee();
  const label = t('NATIVE_BOOKING_PRICES_AND_TUA');
  const openFeeInfo = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT_TUA_DESCRIPTION_MODAL,
      topBarColor: colors.WHITE,
      modalPresentationStyle: 'formSheet',
      passProps: { price: fee },
    });
  return (
    <View style={styles.row}>
      <Text variant="caption" aria-hidden>
        {label}
      </Text>
      <ButtonIcon
        icon="QUESTION_FULL"
        color="GREY"
        fontSize={16}
        lineHeight={18}
        accessibilityLabel={t('NATIVE_TUA_DESCRIPTION_MODAL_TITLE')}
        onPress={openFeeInfo}
      />
      <Toggle accessibilityLabel={label} value={withFee} onValueChange={setWithFee} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
