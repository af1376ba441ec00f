import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { PriceRow } from '#/components/step/PriceRow';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors, metrics } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { CheckRow } from '../CheckRow';
import { getPriorityTotal, isOnSale, type PriorityBoardingSegment } from './segments';

const getNote = (segment: PriorityBoardingSegment): TranslationKey | undefined => {
  if (segment.operatingCarrier !== 'QV') return 'NATIVE_MYB_ACILLARIES_PRI_DISABLED';
  if (isOnSale(segment))
    return segment.isCheck ? 'NATIVE_MYB_ANCILLARIES_PRI_SELECTED_SEGMENT' : undefined;
  if (segment.fareFamily === 'DAZAVI') return 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_QVP';
  return segment.fareFamily === 'ALTIVA'
    ? 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_ALTIVA'
    : 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_PAID';
};

/** The fare or the seat holds it already. */
const isIncluded = ({ isEnableCarrier, operatingCarrier }: PriorityBoardingSegment): boolean =>
  !isEnableCarrier && operatingCarrier === 'QV';

/** What it costs on a flight, or why it costs nothing there. */
const useCost = () => {
  const t = useTexts();
  return (segment: PriorityBoardingSegment): string | undefined => {
    if (isOnSale(segment)) return MessageFormat.formatCurrency(segment.total);
    if (segment.isPaid) return t('NATIVE_MYB_ANCILLARIES_PRI_PAID');
    return isIncluded(segment) ? t('NATIVE_MYB_ANCILLARIES_PRI__SELECT_INCLUDED') : undefined;
  };
};

interface PriorityBoardingModalProps {
  isVisible: boolean;
  /** The flights of the trip, ticked as the cart stands. */
  segments: readonly PriorityBoardingSegment[];
  /** Who pays: it is for everybody or nobody, and infants come along. */
  passengers: number;
  onClose: () => void;
  /** Saves the choice and answers whether that worked: only then the window closes. */
  onContinue: (segments: readonly PriorityBoardingSegment[]) => Promise<boolean>;
}

const Choice = (props: Omit<PriorityBoardingModalProps, 'isVisible'>) => {
  const { segments, passengers } = props;
  const t = useTexts();
  const isSaving = useIsBusy();
  const costOn = useCost();
  const [chosen, setChosen] = useState(segments);
  const offered = chosen.filter(isOnSale);
  const isAll = offered.length > 0 && offered.every(({ isCheck }) => isCheck);
  const currency = chosen.find(({ currencyCode }) => currencyCode)?.currencyCode ?? '';

  const set = (isCheck: boolean, fits: (segment: PriorityBoardingSegment) => boolean) =>
    setChosen(
      chosen.map((segment) =>
        isOnSale(segment) && fits(segment) ? { ...segment, isCheck } : segment,
      ),
    );
  const save = async () => {
    if (await props.onContinue(chosen)) props.onClose();
  };

  const unit = passengers === 1 ? 'UNIQUE' : 'MULTI';
  const count = `${passengers} ${t(`NATIVE_MYB_ANCILLARIES_PRI_PASSENGER_${unit}`)}`;
  return (
    <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.body}>
      <View>
        <Text variant="strong">{t('NATIVE_MYB_ANCILLARIES_PRI_SUBTITLE')}</Text>
        <Text tone="quiet">{t('NATIVE_MYB_ANCILLARIES_PRI_DESC')}</Text>
      </View>
      {offered.length > 1 && (
        <CheckRow
          name={t('NATIVE_MYB_ANCILLARIES_PRI_ADD_ALL_SEGMENTS')}
          isChecked={isAll}
          onPress={() => set(!isAll, () => true)}
        />
      )}
      {chosen.map((segment) => {
        const note = getNote(segment);
        return (
          <CheckRow
            key={segment.segmentCode}
            name={`${segment.departure} → ${segment.arrival}`}
            note={note && t(note)}
            detail={costOn(segment)}
            isChecked={segment.isCheck || segment.isPaid || isIncluded(segment)}
            isLocked={!isOnSale(segment)}
            onPress={() =>
              set(!segment.isCheck, ({ segmentCode }) => segmentCode === segment.segmentCode)
            }
          />
        );
      })}
      <Markdown styles={{ paragraph: styles.note }}>
        {t('NATIVE_MYB_ANCILLARIES_PRI_NOTICE')}
      </Markdown>
      <View aria-live="polite" style={styles.total}>
        <PriceRow
          title={count}
          money={getPriorityTotal(chosen, passengers)}
          currencyCode={currency}
          isSum
        />
      </View>
      <ButtonGeneral
        size="big"
        requireInternet
        isLoading={isSaving}
        disabled={isSaving}
        onPress={save}
      >
        {t('NATIVE_BUTTON_CONTINUE')}
      </ButtonGeneral>
    </View>
  );
};

/** Where a trip's travellers choose the flights that they board first. */
export const PriorityBoardingModal = ({ isVisible, ...choice }: PriorityBoardingModalProps) => {
  const t = useTexts();
  const isSaving = useIsBusy();
  return (
    <OverlayModalWrapper
      visible={isVisible}
      count={2}
      title={t('NATIVE_MYB_ANCILLARIES_PRI_TITLE')}
      // Nobody closes a choice while it is saved.
      onPress={() => void (isSaving || choice.onClose())}
    >
      {isVisible && <Choice {...choice} />}
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 8, padding: 20 },
  note: { color: colors.GREY, fontSize: metrics.fontXXSmall },
  total: { paddingVertical: 8 },
});
