import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { LoadError } from '#/components/page/LoadError';
import { Text, useTranslations } from '#/components/text';
import { getOriginAndDestinationPerLegCode } from '#/models/trips/segmentCode';

const Body = ({ children }: { children: ReactNode }) => <View style={styles.body}>{children}</View>;

interface UnavailableProps {
  segment: string;
  isFinalSegment: boolean;
  onContinuePress: () => unknown;
  onNextFlightPress: () => unknown;
  /** The first flight has no previous flight: there `onBack` leads to the previous step. */
  isFirstSegment: boolean;
  onBack: () => unknown;
}

export const SeatmapUnavailableModal = (props: UnavailableProps) => {
  const { segment, isFinalSegment, onContinuePress, onNextFlightPress } = props;
  const t = useTranslations();
  const { origin, destination } = getOriginAndDestinationPerLegCode(segment);
  return (
    <OverlayBigHeaderModalWrapper
      visible
      showClose={false}
      title={t('NATIVE_BOOKING_SEAT_SELECTION_UNAVAILABLE_TITLE')}
      onBack={props.onBack}
      showCancel
      cancelLabel={t(props.isFirstSegment ? 'NATIVE_A11Y_BACK' : 'TRANSACT_PREVIOUS_FLIGHT')}
      onCancelPress={props.onBack}
    >
      <Body>
        <Text>
          {t('NATIVE_BOOKING_SEAT_SELECTION_UNAVAILABLE_SUBTITLE', {
            segment: `${origin}-${destination}`,
          })}
        </Text>
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          onPress={isFinalSegment ? onContinuePress : onNextFlightPress}
        >
          {t(
            isFinalSegment
              ? 'NATIVE_BOOKING_SEAT_SELECTION_CONTINUE'
              : 'NATIVE_BOOKING_SEAT_SELECTION_NEXT_FLIGHT',
          )}
        </ButtonGeneral>
      </Body>
    </OverlayBigHeaderModalWrapper>
  );
};

interface SeatmapsLoadErrorProps {
  onRetry: () => unknown;
  onContinue: () => void;
}

export const SeatmapsLoadError = ({ onRetry, onContinue }: SeatmapsLoadErrorProps) => {
  const t = useTranslations();
  return (
    <LoadError
      title={t('NATIVE_SEATS_FAILURE_TITLE')}
      text={t('NATIVE_SEATS_FAILURE_TEXT')}
      onRetry={onRetry}
    >
      <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onContinue}>
        {t('NATIVE_SEATS_GO_ON_WITHOUT_CHOOSING')}
      </ButtonGeneral>
    </LoadError>
  );
};

interface WithoutSeatProps {
  visible: boolean;
  travelersNumber: number;
  isFinalSegment: boolean;
  onContinueWithoutSeatSelectionPress: () => unknown;
  onSelectSeatPress: () => void;
  onNextFlightPress: () => unknown;
}

export const ContinueWithoutSeatSelectionModal = (props: WithoutSeatProps) => {
  const { visible, travelersNumber: travelers, isFinalSegment, onSelectSeatPress } = props;
  const t = useTranslations();
  return (
    <OverlayBigHeaderModalWrapper
      visible={visible}
      warningModal
      title={t('NATIVE_BOOKING_NOT_SELECT_SEAT_CONFIRMATION_QUESTION', { travelers })}
      onPress={onSelectSeatPress}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_CONTINUE_WITHOUT_SEAT', { travelers })}
      onCancelPress={props.onContinueWithoutSeatSelectionPress}
    >
      <Body>
        <Text>{t('NATIVE_BOOKING_OBTAIN_SEAT_INCENTIVE', { travelers })}</Text>
        <ButtonGeneral size="big" onPress={onSelectSeatPress}>
          {t('NATIVE_BOOKING_SELECT_SEAT')}
        </ButtonGeneral>
        {!isFinalSegment && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={props.onNextFlightPress}
          >
            {t('NATIVE_SEAT_SELECTION_NEXT_FLIGHT')}
          </ButtonGeneral>
        )}
      </Body>
    </OverlayBigHeaderModalWrapper>
  );
};

interface WarningProps {
  visible: boolean;
  saveSeat: () => unknown;
  pickNewSeat: () => unknown;
}

export const SeatWarningModal = ({ visible, saveSeat, pickNewSeat }: WarningProps) => {
  const t = useTranslations();
  return (
    <OverlayBigHeaderModalWrapper
      visible={visible}
      warningModal
      showClose={false}
      title={t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_TITLE')}
    >
      <Body>
        <Text variant="title">{t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_SUBTITLE')}</Text>
        <Markdown>{t('TRANSACT_EXIT_ROW_CONDITIONS')}</Markdown>
        <ButtonGeneral size="big" color="QV_LIGHT_BLUE" onPress={saveSeat}>
          {t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_CONTINUE')}
        </ButtonGeneral>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={pickNewSeat}>
          {t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_CANCEL')}
        </ButtonGeneral>
      </Body>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 12, padding: 20 } });
