import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { Strong, Text } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import TranslateManager from '#/config/TranslateManager';
import type { Route } from '#/models/trips/AirportsMapUIModel';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { isTerminalTrainRunning } from '#/models/trips/connections';
import type { WallClock } from '#/models/trips/dates';
import type { RootState } from '#/store/asyncActions';

import { CustomsInstruction } from './CustomsInstruction';

interface BoardingTerminalChangeProps {
  arrivalTerminal: string;
  departureTerminal: string;
  layoverTime: number;
  landsAt?: WallClock | string | null;
  flights: readonly Route[];
}

const translate = (key: KeyEnding<'NATIVE_TERMINAL_CHANGE_'>, values?: Record<string, string>) =>
  TranslateManager.get(`NATIVE_TERMINAL_CHANGE_${key}`, values);

const getTerminalNumber = (terminal: string) => terminal.replace(/^T/i, '');

const Step = ({ terminal, instruction }: { terminal: string; instruction: string }) => (
  <Text tone="secondary">
    <Strong>{translate('DETAIL_TERMINAL_NUMBER', { terminal })}</Strong>
    {instruction}
  </Text>
);

export const BoardingTerminalChange = (props: BoardingTerminalChangeProps) => {
  const arrival = getTerminalNumber(props.arrivalTerminal);
  const departure = getTerminalNumber(props.departureTerminal);
  const hasTrain = isTerminalTrainRunning(props.landsAt);
  const city = useSelector(
    ({ airport }: RootState) =>
      airport.airportsMapModel.getAirportCityByCode(MEXICO_CITY) || MEXICO_CITY,
  );
  return (
    <View style={styles.notice}>
      <View style={styles.header}>
        {hasTrain && (
          <Image accessible={false} source={images.TERMINAL_INFO_ICON} style={styles.image} />
        )}
        <View style={styles.headTexts}>
          <Text level={3} variant="title">
            {translate('DETAIL_TITLE')}
          </Text>
          <View style={styles.tags}>
            <View style={styles.tag}>
              <Text variant="caption">{`T${arrival} - T${departure}`}</Text>
            </View>
            {hasTrain && (
              <View style={styles.ride}>
                <Icon name="CLOCK" size={12} lineHeight={16} color="QV_MEDIUM_BLUE" />
                <Text variant="caption">{translate('CONNECTION_TIME')}</Text>
              </View>
            )}
          </View>
          <Text tone="secondary">
            {translate('DETAIL_LAYOVER_DURATION', {
              layover: getTextHoursMinutes(props.layoverTime),
              city,
            })}
          </Text>
        </View>
      </View>
      <CustomsInstruction flights={props.flights} />
      {hasTrain ? (
        <>
          <Markdown styles={{ paragraph: styles.text }}>{translate('DETAIL_BODY')}</Markdown>
          <Text tone="secondary">{`• ${translate('DETAIL_TEXT_1')}`}</Text>
          <Text tone="secondary">{`• ${translate('DETAIL_TEXT_2')}`}</Text>
          <View style={styles.steps}>
            <Step terminal={arrival} instruction={translate('DETAIL_BOARDING_GATE_NUMBER_1')} />
            <Step terminal={departure} instruction={translate('DETAIL_BOARDING_GATE_NUMBER_2')} />
          </View>
        </>
      ) : (
        <Text>{translate('AT_NIGHT')}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  notice: { gap: 8, padding: 16 },
  header: { flexDirection: 'row', gap: 12 },
  image: { width: 50, height: 50 },
  headTexts: { flex: 1, gap: 4 },

  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'flex-start',
    borderRadius: 10,
    overflow: 'hidden',
  },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    backgroundColor: colors.QV_LIGHT_BLUE_ALPHA_10,
  },
  ride: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    backgroundColor: colors.QV_LIGHT_BLUE_ALPHA_30,
  },
  text: { color: colors.GREY },
  steps: { gap: 4, paddingLeft: 12 },
});
