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
import { resetErrorHandling } from '#/store/errors/errorActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ERROR_OVERLAY: {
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
 * Shows the incident that was in the store when the overlay opened, and ignores later ones. The
 * store is reset once the overlay has closed, so that the next incident can open it again.
 */
const ErrorOverlay = ({ componentId, incident: incidentProp, dispatch, storefrontData }: Props) => {
  const errorHandling = useSelector((state: RootState) => state.errorHandling);
  const [initialState] = useState(
    incidentProp ? { ...errorHandling, incident: incidentProp } : errorHandling,
  );
  const [isClosing, setIsClosing] = useState(false);
  const { incident, customMessage, customActionHandleContinue, customTitleButton } = initialState;
  const hasNothingToShow = !incident;

  const requestedCode = hasNothingToShow || customMessage ? undefined : incident.code;
  const text = useErrorText(
    requestedCode,
    storefrontData?.languageCode ?? TranslateManager.getInstance().getLanguage(),
    incident?.verdict === 'refused'
      ? TranslateManager.get('NATIVE_HOME_ORDER_REFUSED_TITLE')
      : getDefaultMessage(),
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
    setIsClosing(true);
    setTimeout(() => {
      void close();
      if (isAbort) void NavigationService.dismissAllModals();
    }, FADE_DURATION_MS);
  };

  const runCustomAction = async (action: () => unknown) => {
    if (isAbort) void close();
    await action();
    // If the action has reset the store, the error is resolved, and the overlay closes.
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
      isLoading={requestedCode !== undefined && text === undefined}
      buttonLabel={customTitleButton}
      backdropOpacity={customMessage ? 0.5 : 0.6}
      isClosing={isClosing}
      onClose={() => void close()}
      onPress={() =>
        customActionHandleContinue
          ? void runCustomAction(customActionHandleContinue)
          : fadeAndClose()
      }
    />
  );
};

export default ErrorOverlay;
