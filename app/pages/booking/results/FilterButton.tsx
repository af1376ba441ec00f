import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { RootState } from '#/store/asyncActions';
import { getBookingFiltersCount } from '#/store/bookingResults';

interface Props {
  legIndex: number;
  onApplyFilters: () => void;
}

/** Opens the filters of the list, and tells how many are on. */
export const FilterButton = ({ legIndex, onApplyFilters }: Props) => {
  const t = useTexts();
  const count = useSelector((state: RootState) => getBookingFiltersCount(state, legIndex));
  const open = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.BOOKING_FILTER,
      passProps: { legToSelect: legIndex, onApplyFilters },
    });
  return (
    <Touchable onPress={open} style={styles.button}>
      <Icon name="FILTER_ICON" size={16} lineHeight={18} color="QV_LIGHT_BLUE" />
      <Text variant="caption" tone="link">
        {t('NATIVE_BOOKING_FILTER_CTA')}
      </Text>
      {count > 0 && (
        <View style={styles.badge}>
          <Text variant="caption" tone="light">
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 72,
    borderLeftWidth: 1,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  badge: {
    position: 'absolute',
    top: 4,
    right: 12,
    alignItems: 'center',
    minWidth: 18,
    borderRadius: 9,
    backgroundColor: colors.QV_RED,
  },
});
