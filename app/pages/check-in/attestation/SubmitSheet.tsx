/*
 * Asks for a sworn confirmation in an overlay, submits the declarations and shows the outcome. One
 * phase value decides what is visible: asking leads to sending, which ends in sent or failed, and
 * a retry goes from failed back to sending. Continuing after success closes the overlay and calls
 * onComplete; after a failure the user can retry or cancel the check-in.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Text, tones, useTranslations } from '#/components/text';
import { toDate } from '#/config/dates';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { AppDispatch } from '#/store/asyncActions';

import type { PassengerDeclaration } from './declarations';
import { submitDeclarations } from './submitDeclarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION_SUBMIT_OVERLAY: {
      /**
       * The first entry must be the signatory's, as its passenger's name appears in the sworn
       * statement; all entries are submitted together.
       */
      declarations: readonly PassengerDeclaration[];
      pnrCode: string;
      legUIModel: BookedLegUIModel;
      onComplete: () => void;
    };
  }
}

type Phase = 'asking' | 'sending' | 'sent' | 'failed';

const TEXT_PREFIX = 'NATIVE_ATTESTATION_SUBMIT_OVERLAY_';

/**
 * The overlay's accessibility label in each phase. Sending reuses the opening title, since it has
 * no heading of its own. Only asking also shows the title on screen, because Result draws its own
 * heading.
 */
const headings = {
  asking: `${TEXT_PREFIX}TITLE`,
  sending: `${TEXT_PREFIX}TITLE`,
  sent: `${TEXT_PREFIX}SUCCESS_HEADING`,
  failed: `${TEXT_PREFIX}ERROR_HEADING`,
} as const;

const SwornDeclarationCheckbox = ({
  name,
  isChecked,
  onPress,
}: {
  name: string;
  isChecked: boolean;
  onPress: () => void;
}) => {
  const t = useTranslations();
  const day = toDate().format('dddd, LL');
  // The date is appended after the translated sentence, so each translation has to read correctly
  // with a date at its end. The name is a parameter because the statement is needed twice: plain
  // for screen readers, and wrapped in asterisks so that Markdown renders it as strong, in the
  // link colour.
  const swear = (passenger: string) =>
    t('NATIVE_ATTESTATION_SUBMIT_OVERLAY_SWORD_DECLARATION', { passenger }) + day;
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={swear(name)}
      onPress={onPress}
      style={styles.sworn}
    >
      <VisualChecked square width={20} height={20} checked={isChecked} />
      <View style={styles.text}>
        <Markdown styles={{ strong: tones.link }}>{swear(`**${name}**`)}</Markdown>
      </View>
    </Touchable>
  );
};

/**
 * Success and failure share one layout and differ in picture, tone and the middle part of the text
 * keys: true gives the SUCCESS texts, false the ERROR ones. The live region lets screen readers
 * announce the outcome, and the pictures are hidden from them.
 */
const Result = ({ isSent }: { isSent: boolean }) => {
  const t = useTranslations();
  const textKey = isSent ? 'SUCCESS' : 'ERROR';
  return (
    <View aria-live="polite" style={styles.result}>
      {isSent ? (
        <Image source={images.USA_FLAG_WITH_CHECK} accessible={false} style={styles.flag} />
      ) : (
        <View style={styles.disc}>
          <Image source={images.ALERT_YELLOW} accessible={false} style={styles.sign} />
        </View>
      )}
      <Text variant="strong" level={2} tone={isSent ? 'link' : 'error'}>
        {t(`NATIVE_ATTESTATION_SUBMIT_OVERLAY_${textKey}_HEADING`)}
      </Text>
      <Text variant="heading" center>
        {t(`NATIVE_ATTESTATION_SUBMIT_OVERLAY_${textKey}_TITLE`)}
      </Text>
      <Text center>{t(`NATIVE_ATTESTATION_SUBMIT_OVERLAY_${textKey}_SUBTITLE`)}</Text>
    </View>
  );
};

type Props = PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_SUBMIT_OVERLAY'>;

const SubmitSheet = ({ componentId, declarations, pnrCode, legUIModel, onComplete }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [phase, setPhase] = useState<Phase>('asking');
  // Survives the later phases, so a retry after a failure doesn't ask for the oath again.
  const [hasSworn, setHasSworn] = useState(false);
  // Falls back to an empty name when the list is empty, rather than failing during render.
  const name = declarations[0]?.passenger.getTravelerName() ?? '';
  const close = () => NavigationService.dismissOverlay(componentId);

  // Used for the first attempt and for retries. Switching to sending first takes the buttons off
  // the screen, so a second press can't submit again while the request is running.
  const send = async () => {
    setPhase('sending');
    // The thunk's result decides the phase: truthy means sent, falsy means failed. Failures must
    // arrive as a falsy result, because the phase moves on only when the awaited dispatch
    // resolves.
    const isSent = await dispatch(submitDeclarations({ declarations, pnrCode, leg: legUIModel }));
    setPhase(isSent ? 'sent' : 'failed');
  };
  // The only path that calls onComplete. It waits for the overlay to be dismissed, so whatever the
  // opener does next doesn't start underneath it.
  const closeAndContinue = async () => {
    await close();
    onComplete();
  };
  // The overlay is dismissed by its own id before the modals are closed, and onComplete isn't
  // called, so the check-in doesn't continue.
  const cancelCheckIn = async () => {
    await close();
    await NavigationService.dismissAllModals();
  };
  return (
    <OverlayModalWrapper
      visible
      count={2}
      title={phase === 'asking' ? t(headings.asking) : undefined}
      accessibilityLabel={t(headings[phase])}
      showClose={phase !== 'sent'}
      onPress={close}
      closesOnBack
      ignoresBackdropPress
    >
      <View style={styles.content}>
        {phase === 'sending' && <LoadingIndicator />}
        {phase === 'asking' && (
          <>
            <SwornDeclarationCheckbox
              name={name}
              isChecked={hasSworn}
              onPress={() => setHasSworn(!hasSworn)}
            />
            <ButtonGeneral size="big" disabled={!hasSworn} onPress={send}>
              {t('NATIVE_ATTESTATION_SUBMIT_OVERLAY_SEND_DECLARATION')}
            </ButtonGeneral>
          </>
        )}
        {phase === 'sent' && (
          <>
            <Result isSent />
            <ButtonGeneral size="big" color="QV_LIGHT_BLUE_ALT" onPress={closeAndContinue}>
              {t('NATIVE_BUTTON_CONTINUE')}
            </ButtonGeneral>
          </>
        )}
        {phase === 'failed' && (
          <>
            <Result isSent={false} />
            <Link underline containerStyles={styles.cancel} onPress={cancelCheckIn}>
              {t('NATIVE_ATTESTATION_SUBMIT_OVERLAY_ERROR_CANCEL_CHECKIN')}
            </Link>
            <ButtonGeneral
              size="big"
              color="QV_LIGHT_BLUE_ALT"
              icon="TRY_AGAIN"
              iconColor="WHITE"
              onPress={send}
            >
              {t('NATIVE_ATTESTATION_SUBMIT_OVERLAY_ERROR_TRY_AGAIN')}
            </ButtonGeneral>
          </>
        )}
      </View>
    </OverlayModalWrapper>
  );
};

export default SubmitSheet;

const { scale } = metrics;

/**
 * The sworn row's side margin of -20 cancels the content padding of 20, so its background and
 * borders span the sheet. The minimum height keeps the sheet from collapsing while only the
 * loading indicator is shown.
 */
const styles = StyleSheet.create({
  content: { gap: 16, minHeight: 160, padding: 20, justifyContent: 'center' },
  sworn: {
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: -20,
    padding: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.GREY_BLUE_LIGHT,
  },
  text: { flex: 1 },
  result: { alignItems: 'center', gap: 8 },
  flag: { width: scale(86), height: scale(86), resizeMode: 'contain' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 86,
    height: 86,
    borderRadius: 43,
    backgroundColor: colors.GREY_BLUE,
  },
  sign: { width: scale(40), height: scale(40) },
  cancel: { alignSelf: 'center' },
});
