import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Markdown } from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { images } from '#/config/theme/images';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { showDialog } from '#/platform/dialog';
import type { RecentFFN } from '#/reducers/recentFFN';
import { removeRecentFFN } from '#/store/api/recentFFNActions';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { getStorefrontData } from '#/store/sessionSelectors';

import { Inset } from './Inset';

/** Shows the number before it is dialled: a computer has no phone, and a call may cost something. */
const askToCall = (): AppThunk => (dispatch, getState) => {
  const number = getStorefrontData(getState())?.contactNumber;
  if (!number) return;
  const { get } = TranslateManager;
  showDialog({
    title: number,
    buttons: [
      {
        text: get('NATIVE_MY_TRIPS_FFN_ERROR_CALL').trim(),
        onPress: () => dispatch(callContactCenter()),
      },
      { text: get('NATIVE_BUTTON_CANCEL'), isCancel: true },
    ],
  });
};

interface HelpProps {
  pnr: PNRUIModel;
  onClose: () => void;
}

/** Explains why a member earns no points with a trip, and who can mend it. */
const NameMismatch = ({ pnr, onClose }: HelpProps) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const [showsTravelers, setShowsTravelers] = useState(false);
  const open = (...page: Parameters<typeof goToWebview>) => {
    onClose();
    return goToWebview(...page);
  };
  const travelers = pnr.getTravelers();
  return (
    <OverlayFrame
      accessibilityLabel={t('NATIVE_MY_TRIPS_FFN_ERROR_TITLE')}
      crossColor="QV_BRAND_BLUE"
      onBack={onClose}
      onPress={onClose}
      visible
    >
      <View style={styles.card}>
        <Image accessible={false} source={images.CARDS_WARNING} style={styles.picture} />
        <Text variant="strong" tone="late" center>
          {t('NATIVE_MY_TRIPS_FFN_ERROR_SUBTITLE')}
        </Text>
        <Text variant="heading" level={2} center>
          {t('NATIVE_MY_TRIPS_FFN_ERROR_TITLE')}
        </Text>
        <Markdown openLink={open} styles={{ paragraph: styles.centered }}>
          {t('NATIVE_MY_TRIPS_FFN_ERROR_MESSAGE_INFO')}
        </Markdown>
        {travelers.length > 0 && (
          <Link onPress={() => setShowsTravelers(!showsTravelers)} containerStyles={styles.link}>
            {t(
              showsTravelers
                ? 'NATIVE_MY_TRIPS_FFN_PASSENGERS_LIST_CLOSED'
                : 'NATIVE_MY_TRIPS_FFN_PASSENGERS_LIST_OPEN',
            )}
          </Link>
        )}
        {showsTravelers &&
          travelers.map(({ id, firstName, lastName }) => (
            <Text key={id} center>{`${firstName} ${lastName}`}</Text>
          ))}
        <ButtonGeneral onPress={() => dispatch(askToCall())} size="big">
          {t('NATIVE_MY_TRIPS_FFN_ERROR_CALL').trim()}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
};

const Outcome = ({ pnr, entry }: { pnr: PNRUIModel; entry: RecentFFN }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const [isExplained, setExplained] = useState(false);
  const forget = () => dispatch(removeRecentFFN(entry));

  if (entry.ffnAssociation === 'SUCCESS') {
    const action = { label: t('NATIVE_BUTTON_CLOSE'), onPress: forget };
    return (
      <Notice kind="good" action={action}>
        {t('NATIVE_MY_TRIPS_FFN_ADDED')}
      </Notice>
    );
  }
  if (entry.ffnAssociation === 'FAIL') {
    const add = async () => {
      await NavigationService.showOverlay({
        screen: ScreenNames.ADD_FNN,
        passProps: { pnrCode },
      });
      forget();
    };
    return (
      <Notice kind="warning" action={{ label: t('NATIVE_MY_TRIPS_FFN__NOT_ ADD'), onPress: add }}>
        {t('NATIVE_MY_TRIPS_FFN__NOT_ ADDED')}
      </Notice>
    );
  }
  const explain = { label: t('NATIVE_MY_TRIPS_FFN_ERROR_INFO'), onPress: () => setExplained(true) };
  return (
    <>
      <Notice kind="warning" action={explain}>
        {t('NATIVE_MY_TRIPS_FFN__NOT_ ADDED')}
      </Notice>
      {isExplained && <NameMismatch pnr={pnr} onClose={forget} />}
    </>
  );
};

/** Tells once whether a member's number was added to a new trip. */
export const Association = ({ pnr }: { pnr: PNRUIModel }) => {
  const entry = useSelector(({ recentFFN }: RootState) =>
    recentFFN.find((each) => each.pnr === pnr.pnrCode),
  );
  return (
    entry && (
      <Inset>
        <Outcome pnr={pnr} entry={entry} />
      </Inset>
    )
  );
};

const styles = StyleSheet.create({
  card: { gap: 16, padding: 24, paddingTop: 48 },
  picture: { alignSelf: 'center', width: 96, height: 96 },
  link: { alignSelf: 'center' },
  centered: { textAlign: 'center' },
});
