import { type ReactNode, useDeferredValue, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general';
import { ExtraPicture } from '#/components/extras/ExtraPicture';
import { softShadow } from '#/components/layout/card/softShadow';
import { roomForWords } from '#/components/layout/roomForWords';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow, SavingLayer } from '#/components/step';
import { Said, Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { closeNavigationButton } from '#/config/tabs';
import { isBusy, useIsBusy } from '#/flows/engine/busyScreens';
import { colors } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import type { BookingExtraText } from '#/models/booking/bookingOffers';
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
  extra?: BookingExtraText | null;
  /** Stands in for a picture that the content service doesn't have. */
  builtIn?: ImageKey;
  /** So much of the picture stands below the bar. */
  pictureBelowBar?: number;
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
  saveKey?: TranslationKey;
  /** Answers whether the airline has taken the choice. Only then the screen closes. */
  onSave: () => Promise<boolean>;
}

interface ButtonsProps {
  isOnLast: boolean;
  hasPages: boolean;
  saveKey: TranslationKey;
  /** Leads to the page of another leg. */
  onTurn?: () => void;
  onSave: () => Promise<void>;
}

const Buttons = ({ isOnLast, hasPages, saveKey, onTurn, onSave }: ButtonsProps) => {
  const t = useTexts();
  const isSaving = useIsBusy();
  return (
    <View style={styles.buttons}>
      {onTurn && (
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          disabled={isSaving || !hasPages}
          style={roomForWords}
          onPress={onTurn}
        >
          {t(
            isOnLast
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
        style={roomForWords}
        onPress={onSave}
      >
        {t(saveKey)}
      </ButtonGeneral>
    </View>
  );
};

/** The frame in which somebody chooses an extra of a new booking, and saves it. */
export const ExtraModal = ({
  extra,
  builtIn,
  pictureBelowBar = 50,
  title,
  text,
  notes,
  pages,
  routes = [],
  total,
  currencyCode,
  saveKey = 'NATIVE_BOOKING_ANCILLARIES_MODAL_ZONDA_KIT_CTA',
  onSave,
}: Props) => {
  const t = useTexts();
  const componentId = useScreenId();
  const bar = useSafeAreaInsets().top + useTopBarHeight();
  const pager = useRef<PagerHandle>(null);
  const scroller = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // The first leg can be chosen for before the others are drawn. Nothing stands below them that would move.
  const areAllDrawn = useDeferredValue(true, false);
  const close = () => NavigationService.dismissModal(componentId);
  const isOnLast = pages.length > 1 && index >= pages.length - 1;
  const [turnedTo, setTurnedTo] = useState('');
  const turn = () => {
    const next = index + (isOnLast ? -1 : 1);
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
    if (next !== index) scroller.current?.scrollTo({ y: 0 });
    setIndex(next);
  };

  return (
    <Page
      padded={false}
      scroller={scroller}
      header={
        (extra || builtIn) && (
          <View style={styles.picture}>
            <View style={styles.darkened}>
              <ExtraPicture text={extra} builtIn={builtIn} height={bar + pictureBelowBar} />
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
                isSum={!Number.isInteger(total)}
              />
            </View>
          )}
          <Said words={turnedTo} />
          <Buttons
            isOnLast={isOnLast}
            hasPages={pages.length > 1}
            saveKey={saveKey}
            onTurn={routes.length > 1 ? turn : undefined}
            onSave={save}
          />
        </PageFooter>
      }
      cover={<SavingLayer />}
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
        <Pager ref={pager} index={index} hasCards onPage={showPage}>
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
