/*
 * Shows the page's name and at most one button that leads on. The button first settles what the
 * start needs, then takes the first way that exists: `onComplete`, `onAccept`, the next step of
 * the flow, or leaving the screen. The same conditions decide whether the button appears and what
 * it says, so a change to `goOn` must be matched in `isOnTheWay` and `hasWayOn`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { useIsFlowLoading } from '#/flows/engine/advances';
import type { Flow } from '#/flows/engine/Flow';
import { Navigation } from '#/platform/navigation';
import { setAsGuest, setPrivacyPolicyVersion } from '#/store/appActions';
import type { AppDispatch } from '#/store/asyncActions';

import { SignOutButton } from './SignOutButton';

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  pageName: string;
  onComplete?: () => void;
  onAccept?: (...answer: unknown[]) => void;
  /** Given to the one question that asks for some of them. */
  travelers?: unknown;
  flowObject?: Flow;
}

/** What the start waits for on these screens, so that it does not open them for ever. */
const settleStart = (pageName: string, dispatch: AppDispatch) => {
  // Must name the same page that the opener passes as `pageName`; other pages dispatch nothing
  // here.
  if (pageName === ScreenNames.PRIVACY_POLICY) {
    dispatch(setPrivacyPolicyVersion(TranslateManager.get('NATIVE_PRIVACY_POLICY_VERSION')));
  }
  // Going on from the login page without signing in counts as choosing to be a guest.
  if (pageName === ScreenNames.WELCOME_LOGIN) dispatch(setAsGuest(true));
};

/** Stands in for a screen that is not built yet, with its name and a way on, so that every road can be walked. */
const Placeholder = (props: Props) => {
  const t = useTexts();
  const { componentId, dispatch, pageName, onComplete, onAccept, flowObject } = props;
  const isFlowLoading = useIsFlowLoading(componentId);
  const ownPage = flowObject?.getCurrentPageFlowByPath(pageName);
  // Undefined outside a flow or when the flow does not know this page, and false on the last step.
  // In these cases the button falls through to leaving.
  const hasNextStep = ownPage && flowObject?.getNextPageFlowByPageFlow(ownPage) !== undefined;
  // The store is settled before any handler runs, so that a handler which reads it finds the new
  // values.
  const goOn = () => {
    settleStart(pageName, dispatch);
    // `onAccept` gets different arguments by question: with `travelers` it is called as
    // `onAccept([], componentId)`, an empty choice first, and otherwise as
    // `onAccept(componentId)`.
    if (onComplete) onComplete();
    else if (onAccept) onAccept(...(props.travelers ? [[], componentId] : [componentId]));
    else if (hasNextStep) flowObject.next({ props });
    else void Navigation.leave(componentId);
  };
  // Chooses the label: "continue" if a handler or a next step exists, "back" if leaving is all
  // that remains.
  const isOnTheWay = onComplete || onAccept || hasNextStep;
  // With no handler, no next step and nothing to leave to, the button is not drawn, as a press
  // would lead nowhere.
  const hasWayOn = isOnTheWay || Navigation.canLeave(componentId);
  return (
    <ScrollView style={styles.ground} contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <Text variant="title" center level={2} testID="PLACEHOLDER_NAME">
          {pageName}
        </Text>
        <Text tone="quiet" center>
          {t('NATIVE_SCREEN_NOT_BUILT')}
        </Text>
        {pageName === ScreenNames.HOME && (
          <ButtonGeneral
            color="QV_LIGHT_BLUE"
            onPress={() => NavigationService.openDrawer({ componentId })}
          >
            {t('NATIVE_SCREEN_MENU')}
          </ButtonGeneral>
        )}
        {pageName === ScreenNames.MY_PROFILE && <SignOutButton componentId={componentId} />}
        {hasWayOn && (
          <ButtonGeneral color="QV_LIGHT_BLUE" isLoading={isFlowLoading} onPress={goOn}>
            {t(isOnTheWay ? 'NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE' : 'NATIVE_A11Y_BACK')}
          </ButtonGeneral>
        )}
      </View>
    </ScrollView>
  );
};

export default Placeholder;

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { flexGrow: 1, justifyContent: 'center', padding: 16 },
  card: {
    gap: 16,
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
  },
});
