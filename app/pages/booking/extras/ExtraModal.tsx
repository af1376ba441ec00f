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

/**
 * The listener in `app/start/Main.ts` closes a modal at once when the button's id is "cross". This
 * id is different, so that the modal stays open while it is saving.
 */
const CLOSE_BUTTON_ID = 'crossWithLoading';
export const extraModalButtons = {
  rightButtons: [{ ...closeNavigationButton, id: CLOSE_BUTTON_ID }],
};

interface Props {
  extra?: AncillaryContent | null;
  fallbackImage?: ImageKey;
  imageBelowTopBar?: number;
  title?: string | null;
  text?: string | null;
  notes?: ReactNode;
  /** One page for each leg, or a single one if the selection applies to all legs. */
  pages: readonly ReactNode[];
  routes?: readonly string[];
  total?: number;
  currencyCode?: string | null;
  saveLabelKey?: TranslationKey;
  /** Resolves with true if the server has saved the selection. Only then the modal closes. */
  onSave: () => Promise<boolean>;
}

interface ButtonsProps {
  isLastLeg: boolean;
  hasMultiplePages: boolean;
  saveLabelKey: TranslationKey;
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
  const topBarHeight = useSafeAreaInsets().top + useTopBarHeight();
  const pager = useRef<PagerHandle>(null);
  const scrollRef = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // Renders the first leg at once and the others afterwards, so that the modal opens fast.
  const areAllRendered = useDeferredValue(true, false);
  const close = () => NavigationService.dismissModal(componentId);
  const isLastLeg = pages.length > 1 && index >= pages.length - 1;
  const [announcedRoute, setAnnouncedRoute] = useState('');
  const changeLeg = () => {
    const next = index + (isLastLeg ? -1 : 1);
    setAnnouncedRoute(routes[next] ?? '');
    pager.current?.goTo(next);
  };
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId === CLOSE_BUTTON_ID && !isBusy(componentId)) void close();
    },
  });
  useBackPress(() => isBusy(componentId));
  const save = async () => {
    if (await onSave()) await close();
  };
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
          <View style={styles.image}>
            <View style={styles.darkened}>
              <ExtraImage
                text={extra}
                fallbackImage={fallbackImage}
                height={topBarHeight + imageBelowTopBar}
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
          <ScreenReaderAnnouncement message={announcedRoute} />
          <Buttons
            isLastLeg={isLastLeg}
            hasMultiplePages={pages.length > 1}
            saveLabelKey={saveLabelKey}
            onChangeLeg={routes.length > 1 ? changeLeg : undefined}
            onSave={save}
          />
        </PageFooter>
      }
      overlay={<SavingOverlay />}
    >
      {title && (
        <View style={styles.texts}>
          <Text variant="heading" level={2}>
            {title}
          </Text>
          <Text tone="secondary">{text}</Text>
          {notes}
        </View>
      )}
      <View style={styles.pages}>
        <Pager ref={pager} index={index} hasCards onPageChange={showPage}>
          {pages.map((page, pageIndex) => (
            <View key={pageIndex} style={styles.page}>
              {(areAllRendered || pageIndex === 0) && page}
            </View>
          ))}
        </Pager>
      </View>
    </Page>
  );
};

const styles = StyleSheet.create({
  image: { backgroundColor: colors.BLACK },
  darkened: { opacity: 0.45 },
  texts: { ...softShadow, gap: 8, padding: 16, backgroundColor: colors.WHITE },
  pages: { paddingVertical: 16 },
  page: { gap: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
