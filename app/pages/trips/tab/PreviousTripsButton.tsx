import { StyleSheet } from 'react-native';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';

export const openPreviousTrips = () =>
  NavigationService.showModal({ screen: ScreenNames.PREVIOUS_TRIPS });

interface Props {
  count: number;
  color?: 'QV_BRAND_BLUE' | 'WHITE';
}

export const PreviousTripsButton = ({ count, color = 'QV_BRAND_BLUE' }: Props) => {
  const t = useTranslations();
  return (
    <SectionSeparator color={color}>
      {count > 0 ? (
        <ButtonFlat
          backgroundColor="TRANSPARENT"
          borderColor={color}
          isFullWidth={false}
          onPress={openPreviousTrips}
          style={styles.button}
          textColor={color}
        >
          {`${t('NATIVE_VIEW_PREVIOUS_TRIPS')} (${count})`}
        </ButtonFlat>
      ) : (
        <Text color={colors[color]}>{t('NATIVE_NO_PREVIOUS_TRIPS')}</Text>
      )}
    </SectionSeparator>
  );
};

const styles = StyleSheet.create({ button: { minWidth: 210 } });
