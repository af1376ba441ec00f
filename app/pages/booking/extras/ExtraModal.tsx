import { type ReactNode, useDeferredValue, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { ExtraImage } from '#/components/extras/ExtraImage';
import { softShadow } from '#/components/layout/card/softShadow';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow, SavingOverlay } from '#/components/step';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { closeNavigationButton } from '#/config/tabs';
import { isBusy, useIsBusy } from '#/flows/engine/busyScreens';
import { colors } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import type { AncillaryContent } from '#/models/booking/bookingOffers';
import {
  type ButtonPress,
  useBackPress,
  useScreenEvents,
  useScreenId,
  useTopBarHeight,
} from '#/platform/navigation';

/** Start-up's listener does not know it: nobody closes a choice while it is saved. */
const CLOSE_BUTTON = 'crossWithLoading';
export const extraModalButtons = {
  rightButtons: [{ ...closeNavigationButton, id: CLOSE_BUTTON }],
};

interface Props {
  /** Of the content service, for the picture. Without one, or a title, the choice begins at the top. */
  extra?: AncillaryContent | null;
  /** Stands in for a picture that the content service doesn't have. */
  fallbackImage?: ImageKey;
  /** So much of the picture stands below the bar. */
  imageBelowTopBar?: number;
  title?: string | null;
  text?: string | null;
  /** Stands below the words. */
  notes?: ReactNode;
  /** One for each leg, where the choice differs by leg. */
  pages: readonly ReactNode[];
  /** Of the legs, where there are several, also while one page stands for all of them. */
  routes?: readonly string[];
  /** What the choice costs, for everybody and on all legs, where no card tells it. */
  total?: number;
  currencyCode?: string | null;
  /** On the button that saves. */
  saveLabelKey?: TranslationKey;
  /** Answers whether the airline has taken the choice. Only then the screen closes. */
  onSave: () => Promise<boolean>;
}

interface ButtonsProps {
  isLastLeg: boolean;
  hasMultiplePages: boolean;
  saveLabelKey: TranslationKey;
  /** Leads to the page of another leg. */
  onChangeLeg?: () => void;
  onSave: () => Promise<void>;
}

const Buttons = ({
  isLastLeg,
  hasMultiplePages,
  saveLabelKey,
  onChangeLeg,
  onSave,
}: ButtonsProps) => {
  const t = useTranslations();
  const isSaving = useIsBusy();
  return (
    <View style={styles.buttons}>
      {onChangeLeg && (
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          disabled={isSaving || !hasMultiplePages}
          style={flexWithMinTextWidth}
          onPress={onChangeLeg}
        >
          {t(
            isLastLeg
              ? 'TRANSACT_PREVIOUS_FLIGHT'
              : 'NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_NEXT_CTA',
          )}
        </ButtonGeneral>
      )}
      <ButtonGeneral
        size="big"
        requireInternet
        disabled={isSaving}
        isLoading={isSaving}
        style={flexWithMinTextWidth}
        onPress={onSave}
      >
        {t(saveLabelKey)}
      </ButtonGeneral>
    </View>
  );
};

/** The frame in which somebody chooses an extra of a new booking, and saves it. */
export const ExtraModal = ({
  extra,
  fallbackImage,
  imageBelowTopBar = 50,
  title,
  text,
  notes,
  pages,
  routes = [],
  total,
  currencyCode,
  saveLabelKey = 'NATIVE_BOOKING_ANCILLARIES_MODAL_ZONDA_KIT_CTA',
  onSave,
}: Props) => {
  const t = useTranslations();
  const componentId = useScreenId();
  const bar = useSafeAreaInsets().top + useTopBarHeight();
  const pager = useRef<PagerHandle>(null);
  const scrollRef = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // The first leg can be chosen for before the others are drawn. Nothing stands below them that would move.
  const areAllDrawn = useDeferredValue(true, false);
  const close = () => NavigationService.dismissModal(componentId);
  const isLastLeg = pages.length > 1 && index >= pages.length - 1;
  const [turnedTo, setTurnedTo] = useState('');
  const turn = () => {
    const next = index + (isLastLeg ? -1 : 1);
    setTurnedTo(routes[next] ?? '');
    pager.current?.goTo(next);
  };
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId === CLOSE_BUTTON && !isBusy(componentId)) void close();
    },
  });
  useBackPress(() => isBusy(componentId));
  const save = async () => {
    if (await onSave()) await close();
  };
  /** Each leg is read from its beginning. */
  const showPage = (next: number) => {
    if (next !== index) scrollRef.current?.scrollTo({ y: 0 });
    setIndex(next);
  };

  return (
    <Page
      padded={false}
      scrollRef={scrollRef}
      header={
        (extra || fallbackImage) && (
          <View style={styles.picture}>
            <View style={styles.darkened}>
              <ExtraImage
                text={extra}
                fallbackImage={fallbackImage}
                height={bar + imageBelowTopBar}
              />
            </View>
          </View>
        )
      }
      footer={
        <PageFooter>
          {total !== undefined && (
            <View aria-live="polite">
              <PriceRow
                title={t('NATIVE_BOOKING_CART_TITLE_TOTAL')}
                money={total}
                currencyCode={currencyCode ?? undefined}
                alwaysShowsCents={!Number.isInteger(total)}
              />
            </View>
          )}
          <ScreenReaderAnnouncement message={turnedTo} />
          <Buttons
            isLastLeg={isLastLeg}
            hasMultiplePages={pages.length > 1}
            saveLabelKey={saveLabelKey}
            onChangeLeg={routes.length > 1 ? turn : undefined}
            onSave={save}
          />
        </PageFooter>
      }
      overlay={<SavingOverlay />}
    >
      {title && (
        <View style={styles.words}>
          <Text variant="heading" level={2}>
            {title}
          </Text>
          <Text tone="quiet">{text}</Text>
          {notes}
        </View>
      )}
      <View style={styles.choice}>
        <Pager ref={pager} index={index} hasCards onPageChange={showPage}>
          {pages.map((page, place) => (
            <View key={place} style={styles.page}>
              {(areAllDrawn || place === 0) && page}
            </View>
          ))}
        </Pager>
      </View>
    </Page>
  );
};

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.BLACK },
  // So dark that the bar's white title can be read on every picture.
  darkened: { opacity: 0.45 },
  words: { ...softShadow, gap: 8, padding: 16, backgroundColor: colors.WHITE },
  choice: { paddingVertical: 16 },
  page: { gap: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
