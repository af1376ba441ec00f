import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LiveRegion, Text, useTranslations, variants } from '#/components/text';
import { RoundDestinationImage } from '#/components/trip/destination/DestinationImage';
import { DisruptedFlightNotice } from '#/components/trip/DisruptedFlightNotice';
import { colors, fonts, scaleWithFont } from '#/config/theme';
import { openTripWebPage } from '#/flows/actions/openTripWebPage';
import { getUnusableFlights } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDescriptionToast } from '#/models/trips/scheduleTexts';
import type { TripSummary } from '#/models/trips/tripSummary';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { AppDispatch } from '#/store/asyncActions';

import { Inset } from './Inset';

interface Props {
  pnr: PNRUIModel;
  summary: TripSummary;
  language: string;
  /** True while the trip is expanded. The button then stands out more. */
  isOpen: boolean;
}

const IMAGE_SIZE = 60;

const TripScheduleChangeNotice = ({ pnr, summary, language, isOpen }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { arrivalCity, arrivalAirport } = summary;
  const text = getDescriptionToast({ allLegs: pnr.getAllLegs(), tripArrivalCity: arrivalCity });
  if (!text) return null;
  const { pnrCode, lastName } = pnr;
  const title = t('NATIVE_TOAST_TITLE_FOUR');
  const uri = UrlsManager.getInstance().resolveManageUrlMyTrips(lastName ?? '', pnrCode, language);
  return (
    <LiveRegion role="alert" message={title} style={[styles.notice, isOpen && styles.wide]}>
      <View>
        <RoundDestinationImage airportCode={arrivalAirport} size={IMAGE_SIZE} />
        <View aria-hidden style={styles.mark}>
          <Text variant="strong" maxFontSizeMultiplier={1}>
            !
          </Text>
        </View>
      </View>
      <View style={styles.text}>
        <Text variant="strong">{title}</Text>
        <Markdown styles={{ paragraph: variants.caption, strong: styles.strong }}>{text}</Markdown>
      </View>
      {uri && (
        <ButtonGeneral
          color={isOpen ? 'QV_LIGHT_BLUE_ALT' : 'WHITE'}
          onPress={() => dispatch(openTripWebPage({ pnrCode, uri, title }))}
          style={styles.button}
          textColor={isOpen ? 'WHITE' : 'QV_LIGHT_BLUE'}
        >
          {t('NATIVE_TOAST_TITLE_BUTTON')}
        </ButtonGeneral>
      )}
    </LiveRegion>
  );
};

export const TripChangeNotice = (trip: Props) =>
  getUnusableFlights(trip.pnr) ? (
    <Inset>
      <DisruptedFlightNotice pnr={trip.pnr} />
    </Inset>
  ) : (
    <TripScheduleChangeNotice {...trip} />
  );

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginVertical: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.BENEFIT_LIGHT_BLUE_BORDER,
    backgroundColor: colors.GREY_BLUE,
  },
  wide: { marginTop: 0, marginHorizontal: 0, borderRadius: 0 },
  mark: {
    position: 'absolute',
    right: -2,
    top: IMAGE_SIZE - 18,
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 2,
    borderRadius: 11,
    borderColor: colors.WHITE,
    backgroundColor: colors.QV_YELLOW,
  },
  /** With a large font, the button moves below the text. */
  text: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(80), gap: 2 },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, color: colors.QV_LIGHT_BLUE },
  button: { minWidth: 80, borderColor: colors.GREY_LIGHT_EXTRA },
});
