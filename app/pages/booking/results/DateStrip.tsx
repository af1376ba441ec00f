import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { Strong, Text, useTranslations } from '#/components/text';
import { formatDateMedium, formatDateSmall } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, scaleWithFont, metrics } from '#/config/theme';
import { setNewDepartingDate, setNewReturningDate } from '#/store/booking/bookingFlowActions';
import { useConfig } from '#/store/storeHooks';

import type { getDateTabs } from './dateTabs';

interface DateBoxProps {
  date: string;
  price: number | null;
  active?: boolean;
  disabled?: boolean;
  onPress?: () => unknown;
}

const DateBox = ({ date, price, active = false, disabled, onPress }: DateBoxProps) => (
  <Touchable
    aria-current={active}
    disabled={disabled}
    onPress={onPress}
    style={[styles.box, active ? styles.active : disabled && styles.disabled]}
  >
    <Text variant="caption" center>
      <Strong>{date}</Strong>
    </Text>
    <Text variant="caption">{price ? MessageFormat.formatCurrency(price) : ' - '}</Text>
  </Touchable>
);

interface Props {
  legIndex: number;
  tabs: ReturnType<typeof getDateTabs>;
}

export const DateStrip = ({ legIndex, tabs: [before, searched, after] }: Props) => {
  const t = useTranslations();
  const { language } = useConfig();
  const dispatch = useDispatch();
  const search = (date: string) =>
    dispatch(legIndex === 0 ? setNewDepartingDate(date) : setNewReturningDate(date));
  return (
    <View role="group" aria-label={t('NATIVE_BOOKING_RESULT_DAYS')} style={styles.strip}>
      <DateBox
        {...before}
        date={formatDateSmall(before.date, language)}
        onPress={() => search(before.date)}
      />
      <DateBox {...searched} active date={formatDateMedium(searched.date, language)} />
      <DateBox
        {...after}
        date={formatDateSmall(after.date, language)}
        onPress={() => search(after.date)}
      />
    </View>
  );
};

export const STRIP_HEIGHT = Math.max(52, scaleWithFont(metrics.scale(37)) + 11);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: STRIP_HEIGHT },
  box: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderColor: colors.WHITE,
  },
  active: {
    borderColor: colors.QV_LIGHT_BLUE,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  disabled: { opacity: 0.65 },
});
