/*
 * Greets a new member with the name and account number from the login data saved in the store,
 * under a colored band with the club level. Its appearance is reported to tracking, and the single
 * button closes all modals.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    REGISTER_SUCCESS: { riviDidazoType?: string };
  }
}

interface Props {
  dispatch: AppDispatch;
  riviDidazoType?: string;
}

/** An alternative welcome for a new member. Only the list of screens opens it. */
const RegisterSuccess = (props: Props) => {
  const { dispatch, riviDidazoType = 'Club Altiva Classic' } = props;
  const t = useTranslations();
  // The saved login data must exist before this screen opens. A missing userName greets with an
  // empty name, while accountNumber is printed as it is.
  const user = useSelector(({ profile }: RootState) => profile.savedLogInData);
  useTrackScreenView('RegisterSuccess');
  // Tied to the appearing of the screen rather than to rendering, so that a change in the store
  // doesn't send the event again.
  useScreenEvents({
    componentDidAppear: () => dispatch(TrackingActions.trackEventRegisterProfile()),
  });
  // The page padding is off so that the band isn't inset; the text block brings its own 24.
  return (
    <Page
      background="white"
      padded={false}
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={() => NavigationService.dismissAllModals()}>
            {t('NATIVE_REGISTRATION_CONTINUE_TO_LOGIN')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View style={styles.band}>
        <Icon name="LINK_CLUB_ALTIVA_FILL" size={14} lineHeight={20} color="WHITE" />
        <Text tone="inverse">{riviDidazoType}</Text>
      </View>
      <View style={styles.logo}>
        <Icon name="LOGO" size={50} lineHeight={60} color="BLACK" />
      </View>
      <View style={styles.text}>
        <Text variant="heading" center level={2}>
          {t('NATIVE_REGISTRATION_HELLO_USER', { name: user.userName ?? '' })}
        </Text>
        <Text center>{t('NATIVE_REGISTRATION_SUCCESS_MESSAGE')}</Text>
        <Text center>{t('NATIVE_REGISTRATION_CLUB_ALTIVA_NUMBER')}</Text>
        <View style={styles.number}>
          <Text variant="display" center>
            {user.accountNumber}
          </Text>
        </View>
        <Text tone="secondary" center>
          {t('NATIVE_REGISTRATION_EMAIL_MESSAGE')}
        </Text>
      </View>
    </Page>
  );
};

RegisterSuccess.navigatorOptions = createTopBar({
  title: 'NATIVE_REGISTRATION_PAGETITLE',
  showClose: true,
});

export default RegisterSuccess;

/**
 * Shared by the size, radius and upward shift of the logo circle: 120 gives a radius of 60 and
 * pulls the circle up by 60, half its height, towards the band. Change the size here and not in
 * the styles, or the shape and the shift no longer fit it.
 */
const LOGO = 120;

/**
 * The band is much taller than its one line, and paddingTop holds that line near the top, which
 * leaves the lower part free for the circle.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    height: 120,
    paddingTop: 16,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: LOGO,
    height: LOGO,
    marginTop: -LOGO / 2,
    borderRadius: LOGO / 2,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.16)',
  },
  text: { gap: 16, padding: 24 },
  number: {
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
  },
});
