import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { showDialog } from '#/platform/dialog';
import type { RecentFFN } from '#/reducers/recentFFN';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { removeRecentFFN } from '#/store/profile/recentFFNActions';
import { getStorefrontData } from '#/store/sessionSelectors';

/** Shows the number before dialing: a computer has no phone, and a call may cost money. */
const confirmCall = (): AppThunk => (dispatch, getState) => {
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

interface NameMismatchProps {
  pnr: PNRUIModel;
  onClose: () => void;
}

const NameMismatch = ({ pnr, onClose }: NameMismatchProps) => {
  const t = useTranslations();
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
      closeButtonColor="QV_BRAND_BLUE"
      onBack={onClose}
      onPress={onClose}
      visible
    >
      <View style={styles.card}>
        <Image accessible={false} source={images.CARDS_WARNING} style={styles.image} />
        <Text variant="strong" tone="error" center>
          {t('NATIVE_MY_TRIPS_FFN_ERROR_SUBTITLE')}
        </Text>
        <Text variant="heading" level={2} center>
          {t('NATIVE_MY_TRIPS_FFN_ERROR_TITLE')}
        </Text>
        <Markdown onLinkPress={open} styles={{ paragraph: styles.centered }}>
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
        <ButtonGeneral onPress={() => dispatch(confirmCall())} size="big">
          {t('NATIVE_MY_TRIPS_FFN_ERROR_CALL').trim()}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
};

const NumberNotAddedNotice = ({ link, onPress }: { link: string; onPress: () => unknown }) => {
  const t = useTranslations();
  const message = t('NATIVE_MY_TRIPS_FFN__NOT_ ADDED');
  return (
    <LiveRegion role="alert" message={message} style={styles.strip}>
      <Icon name="WARNING" color="QV_ORANGE" size={15} lineHeight={17} />
      <View style={styles.line}>
        <Text variant="caption">{message}</Text>
        <Link fontSize={12} lineHeight={17} onPress={onPress} underline>
          {link}
        </Link>
      </View>
    </LiveRegion>
  );
};

interface Props {
  pnr: PNRUIModel;
  entry: RecentFFN;
}

export const AssociationNotice = ({ pnr, entry }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const [isExplained, setIsExplained] = useState(false);
  const dismiss = () => dispatch(removeRecentFFN(entry));

  if (entry.ffnAssociation === 'SUCCESS') {
    return (
      <View style={[styles.strip, styles.good]}>
        <Icon name="CHECK" color="QV_GREEN" size={15} lineHeight={17} />
        <Text variant="caption" style={styles.line}>
          {t('NATIVE_MY_TRIPS_FFN_ADDED')}
        </Text>
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={12}
          lineHeight={17}
          width={17}
          height={17}
          onPress={dismiss}
        />
      </View>
    );
  }
  if (entry.ffnAssociation === 'FAIL') {
    const add = async () => {
      await NavigationService.showOverlay({
        screen: ScreenNames.ADD_FNN,
        passProps: { pnrCode },
      });
      dismiss();
    };
    return <NumberNotAddedNotice link={t('NATIVE_MY_TRIPS_FFN__NOT_ ADD')} onPress={add} />;
  }
  return (
    <>
      <NumberNotAddedNotice
        link={t('NATIVE_MY_TRIPS_FFN_ERROR_INFO')}
        onPress={() => setIsExplained(true)}
      />
      {isExplained && <NameMismatch pnr={pnr} onClose={dismiss} />}
    </>
  );
};

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 33,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  good: { backgroundColor: colors.QV_LIGHT_GREEN },
  line: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  card: { gap: 16, padding: 24, paddingTop: 48 },
  image: { alignSelf: 'center', width: 96, height: 96 },
  link: { alignSelf: 'center' },
  centered: { textAlign: 'center' },
});
