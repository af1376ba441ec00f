import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { errorText } from '#/components/form/validation/signInErrorText';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import LoginForm from '#/components/account/sign-in/LoginForm';
import {
  signInSources,
  type SignInValues,
  submitSignIn,
} from '#/components/account/sign-in/submitSignIn';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { metrics } from '#/config/theme';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { clearLogInError } from '#/store/profile/profileActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { LoginOverlayWarning } from './LoginOverlayWarning';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    LOGIN_OVERLAY: {
      pnrCode?: string;
      /** Called after the last failed attempt, but not when the user closes the overlay. */
      onOverlayDismissCallback?: () => void;
    };
  }
}

const MAX_ATTEMPTS = 3;

interface Props extends PropsOf<'LOGIN_OVERLAY'> {
  dispatch: AppDispatch;
}

const LoginOverlay = ({ componentId, dispatch, pnrCode, onOverlayDismissCallback }: Props) => {
  const t = useTranslations();
  const isSignedIn = useSelector(checkIsSignedIn);
  const attempts = useRef(0);
  const [warning, setWarning] = useState('');
  const close = () => NavigationService.dismissOverlay(componentId);

  const closeWhenDone = useEffectEvent(() => void close());
  useEffect(() => {
    if (isSignedIn) closeWhenDone();
  }, [isSignedIn]);

  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      // Otherwise the profile tab would show this error.
      dispatch(clearLogInError());
    };
  }, [dispatch]);

  const signIn = async (values: SignInValues) => {
    setWarning('');
    attempts.current += 1;
    const failure = await dispatch(submitSignIn(values, { ...signInSources.purchase, pnrCode }));
    if (!failure) return;
    if (!isOpen.current) {
      dispatch(clearLogInError());
      return;
    }
    if (attempts.current < MAX_ATTEMPTS) {
      setWarning(t(errorText(String(failure.incident.code)).message));
      return;
    }
    await close();
    onOverlayDismissCallback?.();
  };

  return (
    <OverlayBigHeaderModalWrapper
      visible
      title={t('NATIVE_BOOKING_LOGIN_MODAL_TITLE')}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_LOGIN_MODAL_CANCEL')}
      onCancelPress={close}
      onPress={() => void close()}
    >
      <View style={styles.content}>
        {warning !== '' && <LoginOverlayWarning message={warning} />}
        <LoginForm onSignIn={signIn} />
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

export default LoginOverlay;

const styles = StyleSheet.create({ content: { padding: metrics.getScaledRoundedValue(20) } });
