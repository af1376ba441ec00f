import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import ErrorBox from '#/components/overlays/error-box/ErrorBox';
import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import type { StorefrontData } from '#/reducers/storefront';
import { actionableCodes, type Incident } from '#/services/incidents';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { resetErrorHandling } from '#/store/errorActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ERROR_OVERLAY: {
      /** Where no store has heard of it. */
      incident?: Incident;
    };
  }
}

const FADE_DURATION_MS = 300;

interface Props extends PropsOf<'ERROR_OVERLAY'> {
  dispatch: AppDispatch;
  storefrontData?: StorefrontData;
}

const getDefaultMessage = (contactNumber?: unknown) =>
  typeof contactNumber === 'string' && contactNumber
    ? TranslateManager.get('NATIVE_DEFAULT_ERROR_MESSAGE', { contactNumber })
    : TranslateManager.get('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER');

/**
 * Shows the incident that the store held when the overlay opened; a later one changes nothing here.
 * The store is reset once the overlay is gone, which lets the next incident open it again.
 */
const ErrorOverlay = ({ componentId, incident: ownIncident, dispatch, storefrontData }: Props) => {
  const errorHandling = useSelector((state: RootState) => state.errorHandling);
  const [shown] = useState(
    ownIncident ? { ...errorHandling, incident: ownIncident } : errorHandling,
  );
  const [isClosing, setIsLeaving] = useState(false);
  const { incident, customMessage, customActionHandleContinue, customTitleButton } = shown;
  const hasNothingToShow = !incident;

  const askedCode = hasNothingToShow || customMessage ? undefined : incident.code;
  const text = useErrorText(
    askedCode,
    storefrontData?.languageCode ?? TranslateManager.getInstance().getLanguage(),
    getDefaultMessage(),
  );

  const close = async () => {
    await NavigationService.dismissOverlay(componentId);
    dispatch(resetErrorHandling());
  };

  useEffect(() => {
    if (hasNothingToShow) void close();
    // oxlint-disable-next-line react/exhaustive-deps
  }, [hasNothingToShow]);
  if (hasNothingToShow) return null;

  const isAbort = incident.actionable === actionableCodes.ABORT;

  const fadeAndClose = () => {
    setIsLeaving(true);
    setTimeout(() => {
      void close();
      if (isAbort) void NavigationService.dismissAllModals();
    }, FADE_DURATION_MS);
  };

  const runOwnAction = async (action: () => unknown) => {
    if (isAbort) void close();
    await action();
    // An action that has reset the store is done with the error, and so is the overlay.
    const isReset = dispatch((_dispatch, getState) => !getState().errorHandling.incident);
    if (isReset) await NavigationService.dismissOverlay(componentId);
  };

  return (
    <ErrorBox
      message={
        (customMessage ? incident.errorMessage : text) ||
        getDefaultMessage(storefrontData?.contactNumber)
      }
      code={incident.code}
      isLoading={askedCode !== undefined && text === undefined}
      buttonLabel={customTitleButton}
      backdropOpacity={customMessage ? 0.5 : 0.6}
      isClosing={isClosing}
      onClose={() => void close()}
      onPress={() =>
        customActionHandleContinue ? void runOwnAction(customActionHandleContinue) : fadeAndClose()
      }
    />
  );
};

export default ErrorOverlay;
