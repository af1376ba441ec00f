import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import type { RootState } from '#/store/asyncActions';
import { getBookingFiltersCount } from '#/store/booking/bookingResults';

interface Props {
  legIndex: number;
  onApplyFilters: () => void;
}

export const FILTER_BUTTON_SPACE = 60;

export const FilterButton = ({ legIndex, onApplyFilters }: Props) => {
  const t = useTranslations();
  const count = useSelector((state: RootState) => getBookingFiltersCount(state, legIndex));
  const open = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.BOOKING_FILTER,
      passProps: { legToSelect: legIndex, onApplyFilters },
    });
  return (
    <Touchable
      aria-label={[t('NATIVE_BOOKING_FILTER_CTA'), count || ''].join(' ').trim()}
      onPress={open}
      style={styles.button}
    >
      <Icon name="FILTER_ICON" size={16} lineHeight={18} color="WHITE" />
      <Text variant="strong" tone="inverse">
        {t('NATIVE_BOOKING_FILTER_CTA')}
      </Text>
      {count > 0 && (
        <View style={styles.badge}>
          <Text variant="caption" tone="inverse">
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: metrics.padding,
    bottom: '100%',
    marginBottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: colors.QV_LIGHT_BLUE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.3)',
  },
  badge: {
    alignItems: 'center',
    minWidth: 20,
    borderRadius: 10,
    backgroundColor: colors.QV_RED,
  },
});
