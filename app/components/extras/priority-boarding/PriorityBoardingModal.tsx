import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Route } from '#/components/purchase/Route';
import { PriceRow } from '#/components/step/PriceRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { type ColorKey, colors, metrics } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { QV } from '#/models/cart/carriers';
import type { RootState } from '#/store/asyncActions';

import { CheckboxRow } from '../CheckboxRow';
import {
  getPriorityTotal,
  isPurchasable,
  isSoldSeparately,
  type PriorityBoardingSegment,
} from './segments';

const isIncluded = (segment: PriorityBoardingSegment): boolean =>
  segment.operatingCarrier === QV && (!isSoldSeparately(segment) || segment.payerCount === 0);

const getNote = (segment: PriorityBoardingSegment): TranslationKey | undefined => {
  if (segment.operatingCarrier !== QV) return 'NATIVE_MYB_ACILLARIES_PRI_DISABLED';
  if (isPurchasable(segment))
    return segment.isCheck ? 'NATIVE_MYB_ANCILLARIES_PRI_SELECTED_SEGMENT' : undefined;
  if (segment.fareFamily === 'DAZAVI') return 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_QVP';
  if (segment.fareFamily === 'ALTIVA') return 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_ALTIVA';
  return isIncluded(segment) || segment.isCheck || segment.isPaid
    ? 'NATIVE_MYB_ANCILLARIES_PRI_NOT_AVAILABLE_PAID'
    : 'NATIVE_BRANDED_FARE_CARD_UNAVAILABLE';
};

const FARE_COLORS: Partial<Record<string, ColorKey>> = {
  DAZAVI: 'QV_BLUE_TAG',
  ALTIVA: 'FARE_ALTIVA_PURPLE_TAG',
};

const getStateText = (segment: PriorityBoardingSegment): TranslationKey | undefined => {
  if (isPurchasable(segment))
    return segment.isCheck
      ? 'NATIVE_MYB_ANCILLARIES_PRI_ADDED'
      : 'NATIVE_MYB_ANCILLARIES_PRI_NOT_ADDED';
  if (segment.isPaid) return 'NATIVE_MYB_ANCILLARIES_PRI_PAID';
  return isIncluded(segment) ? 'NATIVE_MYB_ANCILLARIES_PRI__SELECT_INCLUDED' : undefined;
};

interface FlightProps {
  segment: PriorityBoardingSegment;
  onPress: () => void;
}

const Flight = ({ segment, onPress }: FlightProps) => {
  const t = useTranslations();
  const { departure, arrival, isCheck, isPaid, total } = segment;
  const note = getNote(segment);
  const state = getStateText(segment);
  const price = isPurchasable(segment) && MessageFormat.formatCurrency(total);
  const isFree = isIncluded(segment);
  const isBought = isCheck || isPaid;
  const fareColor = isFree && FARE_COLORS[segment.fareFamily];
  return (
    <CheckboxRow
      name={`${departure} → ${arrival}`}
      note={[price, note && t(note)].filter(Boolean).join(' · ')}
      tag={
        state && (
          <View
            style={[
              styles.tag,
              isBought && styles.selectedTag,
              fareColor && { backgroundColor: colors[fareColor] },
            ]}
          >
            {(isBought || isFree) && (
              <Icon
                name="CHECK"
                color={isBought ? 'WHITE' : 'QV_BRAND_BLUE'}
                size={9}
                lineHeight={14}
              />
            )}
            <Text variant="caption" tone={isBought ? 'inverse' : isFree ? 'default' : 'secondary'}>
              {t(state)}
            </Text>
          </View>
        )
      }
      isChecked={isBought || isFree}
      isLocked={!isPurchasable(segment)}
      onPress={onPress}
    />
  );
};

const FirstFlight = ({ departure, arrival }: PriorityBoardingSegment) => {
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const getCity = (code: string) => airports.getAirportByCode(code)?.city ?? code;
  return <Route from={getCity(departure)} to={getCity(arrival)} />;
};

interface PriorityBoardingModalProps {
  isVisible: boolean;
  segments: readonly PriorityBoardingSegment[];
  onClose: () => void;
  onContinue: (segments: readonly PriorityBoardingSegment[]) => Promise<boolean>;
}

const FlightSelection = (props: Omit<PriorityBoardingModalProps, 'isVisible'>) => {
  const { segments } = props;
  const t = useTranslations();
  const isSaving = useIsBusy();
  const [selection, setSelection] = useState(segments);
  const purchasable = selection.filter(isPurchasable);
  const areAllChecked = purchasable.length > 0 && purchasable.every(({ isCheck }) => isCheck);
  const currency = selection.find(({ currencyCode }) => currencyCode)?.currencyCode ?? '';

  const setChecked = (isCheck: boolean, matches: (segment: PriorityBoardingSegment) => boolean) =>
    setSelection(
      selection.map((segment) =>
        isPurchasable(segment) && matches(segment) ? { ...segment, isCheck } : segment,
      ),
    );
  const save = async () => {
    if (await props.onContinue(selection)) props.onClose();
  };

  const passengerCount = Math.max(...purchasable.map(({ payerCount }) => payerCount), 0);
  const unit = passengerCount === 1 ? 'UNIQUE' : 'MULTI';
  const passengerText = `${passengerCount} ${t(`NATIVE_MYB_ANCILLARIES_PRI_PASSENGER_${unit}`)}`;
  return (
    <View pointerEvents={isSaving ? 'none' : 'auto'} style={styles.body}>
      <View>
        <Text variant="strong">{t('NATIVE_MYB_ANCILLARIES_PRI_SUBTITLE')}</Text>
        <Text tone="secondary">{t('NATIVE_MYB_ANCILLARIES_PRI_DESC')}</Text>
      </View>
      {selection[0] && <FirstFlight {...selection[0]} />}
      <CheckboxRow
        name={t('NATIVE_MYB_ANCILLARIES_PRI_ADD_ALL_SEGMENTS')}
        isChecked={areAllChecked}
        onPress={() => setChecked(!areAllChecked, () => true)}
      />
      <View style={styles.notice}>
        <View style={styles.price}>
          <Markdown styles={{ paragraph: styles.note }}>
            {t('NATIVE_MYB_ANCILLARIES_PRI_NOTICE')}
          </Markdown>
        </View>
        {passengerCount > 0 && <Text variant="caption">{passengerText}</Text>}
      </View>
      {selection.map((segment) => (
        <Flight
          key={segment.segmentCode}
          segment={segment}
          onPress={() =>
            setChecked(!segment.isCheck, ({ segmentCode }) => segmentCode === segment.segmentCode)
          }
        />
      ))}
      <View aria-live="polite" style={styles.total}>
        <PriceRow
          title={t('NATIVE_MYB_ANCILLARIES_PRI_SUBTOTAL')}
          money={getPriorityTotal(selection)}
          currencyCode={currency}
          alwaysShowsCents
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

export const PriorityBoardingModal = ({
  isVisible,
  ...selectionProps
}: PriorityBoardingModalProps) => {
  const t = useTranslations();
  const isSaving = useIsBusy();
  return (
    <OverlayModalWrapper
      visible={isVisible}
      sheetTop={60}
      title={t('NATIVE_MYB_ANCILLARIES_PRI_TITLE')}
      onPress={() => void (isSaving || selectionProps.onClose())}
    >
      {isVisible && <FlightSelection {...selectionProps} />}
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: 8, padding: 20 },
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  price: { flexShrink: 1 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  selectedTag: { backgroundColor: colors.QV_GREEN },
  note: { color: colors.GREY, fontSize: metrics.fontXXSmall },
  total: { marginTop: 'auto', paddingVertical: 8 },
});
