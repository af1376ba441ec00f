import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Text, useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { Incident } from '#/services/incidents';

const UNKNOWN_FLIGHT = 404;

interface Props {
  /** None when the airline has answered with an empty list. */
  failure?: Incident;
  onChangeSearch: () => unknown;
  onTryAgain: () => void;
}

/** Tells why there are no flights to show, and leads on. */
export const NothingFound = ({ failure, onChangeSearch, onTryAgain }: Props) => {
  const t = useTexts();
  const hasFailed = failure !== undefined && failure.status !== UNKNOWN_FLIGHT;
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Icon
          color="QV_LIGHT_BLUE"
          lineHeight={28}
          name={hasFailed ? 'WARNING' : 'SEARCH'}
          size={28}
        />
      </View>
      <View aria-live="polite">
        <Text level={2} variant="heading" center>
          {t(hasFailed ? 'NATIVE_FLIGHT_STATUS_FAILED' : 'NATIVE_FLIGHT_STATUS_NOT_FOUND')}
        </Text>
        <Text tone="quiet" center style={styles.text}>
          {t(
            hasFailed ? 'NATIVE_FLIGHT_STATUS_FAILED_TEXT' : 'NATIVE_FLIGHT_STATUS_NOT_FOUND_TEXT',
          )}
        </Text>
      </View>
      {hasFailed && (
        <ButtonGeneral onPress={onTryAgain} requireInternet size="big" style={styles.button}>
          {t('NATIVE_A11Y_TRY_AGAIN')}
        </ButtonGeneral>
      )}
      <ButtonGeneral
        color={hasFailed ? 'QV_LIGHT_BLUE' : 'QV_RED'}
        onPress={onChangeSearch}
        size="big"
        style={styles.button}
        type={hasFailed ? 'outline' : 'solid'}
      >
        {t('NATIVE_FLIGHT_STATUS_CHANGE_SEARCH')}
      </ButtonGeneral>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: metrics.padding,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: 32,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  text: { marginTop: 8 },
  button: { alignSelf: 'stretch' },
});
