import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { RemainingHeight } from '#/components/layout/RemainingHeight';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { ScrollHintArrow } from '#/components/page/motion/ScrollHintArrow';
import { useScreenName } from '#/components/page/useScreenName';
import { removeBoldMarkup, Text, tones, useTranslations, variants } from '#/components/text';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { DestinationHeader } from '#/components/trip/destination/DestinationHeader';
import { formatDateXLarge, formatDateTime, handleFormat } from '#/config/dates';
import { colors, fonts, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { TOP_BAR_HEIGHT } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { shareItinerary } from '#/store/trips/shareItinerary';

import { getConfirmationTexts } from './getConfirmationTexts';
import { PlaneToDestination } from './PlaneToDestination';

const MIN_FOOTER_HEIGHT = 80;

interface Props {
  pnrCode: string;
  status: PurchaseStatus;
  from: string;
  to: string;
  dates: string;
  /** What the user has to do next. */
  children?: ReactNode;
}

const ShareButton = ({ pnrCode }: { pnrCode: string }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [hasFailed, setHasFailed] = useState(false);
  const [isSharing, share] = useAsyncCallback(async () => {
    setHasFailed(false);
    setHasFailed(!(await dispatch(shareItinerary({ pnrCode }))));
  });
  return (
    <>
      <ButtonGeneral
        size="small"
        color="WHITE"
        textColor="QV_BRAND_BLUE"
        icon="SHARE"
        iconColor="QV_BRAND_BLUE"
        isLoading={isSharing}
        onPress={share}
      >
        {t('NATIVE_BOOKING_CONFIRMATION_SHARE_LINK')}
      </ButtonGeneral>
      {hasFailed && (
        <AlertNotification
          title={t('NATIVE_BOOKING_SHARE_MESSAGE_ERROR')}
          color="QV_ORANGE"
          onPress={() => setHasFailed(false)}
        />
      )}
    </>
  );
};

export const Hero = ({ pnrCode, status, from, to, dates, children }: Props) => {
  const t = useTranslations();
  const { top, bottom } = useSafeAreaInsets();
  const config = useConfig();
  const { language } = config;
  const destination = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(to),
  );
  useDestinationInfo([to]);
  const { title, text } = getConfirmationTexts(status);
  const isLocked = status.kind === 'held' && status.reason === 'fare-lock';
  const isConfirmed = status.kind === 'paid' || isLocked;
  useScreenName(removeBoldMarkup(t(title, { destination })));
  const until = status.kind === 'held' ? status.until : undefined;
  const limitTime = handleFormat({ date: until, ...config });
  const limitDate = formatDateXLarge(until, language);
  const deadlineText = text && (
    <View style={styles.deadline}>
      {isLocked && (
        <Image accessible={false} source={images.ICON_FARE_LOCK_PADLOCK} style={styles.padlock} />
      )}
      <Markdown styles={{ paragraph: styles.text, strong: styles.textStrong }}>
        {t(text, { limitTime, limitDate, datetime: formatDateTime({ date: until, ...config }) })}
      </Markdown>
    </View>
  );
  const barHeight = top + TOP_BAR_HEIGHT;
  return (
    <View style={[styles.hero, { minHeight: metrics.height - MIN_FOOTER_HEIGHT - bottom }]}>
      <RemainingHeight style={[styles.image, { minHeight: barHeight + 80 }]}>
        {(height) => <DestinationHeader airportCode={to} {...{ height, barHeight }} />}
      </RemainingHeight>
      {isConfirmed && <PlaneToDestination from={from} to={to} />}
      <View role="heading" aria-level={1}>
        <Markdown styles={{ paragraph: styles.title, strong: styles.strong }}>
          {t(title, { destination })}
        </Markdown>
      </View>
      {!isLocked && deadlineText}
      {children && <View style={styles.nextStep}>{children}</View>}
      {isConfirmed && (
        <Text variant="title" tone="inverse" center>
          {dates}
        </Text>
      )}
      <View style={styles.code}>
        <Text tone="inverse">{t('NATIVE_BOOKING_CONFIRMATION_NUMBER')}</Text>
        <Text variant="time" tone="inverse" selectable>
          {pnrCode}
        </Text>
      </View>
      {isLocked && deadlineText}
      <ShareButton pnrCode={pnrCode} />
      {!metrics.isLow && (
        <View style={styles.hint}>
          <ScrollHintArrow />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  hero: {
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingBottom: 24,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  image: { alignSelf: 'stretch', marginHorizontal: -24 },
  title: { ...variants.display, ...tones.inverse, textAlign: 'center' },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  text: { ...variants.lead, ...tones.inverse, textAlign: 'center' },
  textStrong: { color: colors.WHITE },
  nextStep: { alignSelf: 'stretch', marginHorizontal: -8 },
  code: { alignItems: 'center' },
  deadline: { alignItems: 'center', gap: 8 },
  padlock: { width: 24, height: 24 },
  hint: { height: 44 },
});
