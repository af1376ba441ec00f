/*
 * Decides what an update notice says and how it may be left, and passes that to `UpdateNotice`.
 * Texts, logo and notes come from `updateVersionsApp.versions`, each with a built-in fallback.
 * Closing by the cross leaves the store as it is, while postponing also withdraws the offer there.
 */
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { useBackPress, usePreventDismiss } from '#/platform/navigation';
import type { UpdateVersionsAppState } from '#/reducers/updateVersionsApp';
import { isRequired, showModal } from '#/store/appActions';
import type { AppDispatch } from '#/store/asyncActions';

import { ContentImage } from './ContentImage';
import { FeatureList } from './FeatureList';
import { getReleaseNotes } from './features';
import { NoticeRow, UpdateNotice } from './UpdateNotice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FORCE_UPDATE: {
      required: boolean;
      newVersion: string;
      updateVersionsApp: UpdateVersionsAppState;
    };
  }
}

interface Props extends PropsOf<'FORCE_UPDATE'> {
  dispatch: AppDispatch;
}

/**
 * Called without its class from here on, so `get` must not depend on `this`.
 */
const { get } = TranslateManager;
const LOGO = { width: 200, height: 80 };

/** Shows the version that it was opened with, even if the store has a later one by now. */
const ForceUpdate = ({ componentId, dispatch, required, newVersion, updateVersionsApp }: Props) => {
  const { versions } = updateVersionsApp;
  // Undefined for missing, empty or incomplete notes. That one value picks the default subtitle,
  // the place of the built-in logo, and whether `FeatureList` stands in for the notes.
  const releaseNotes = getReleaseNotes(versions.news);
  const defaultSubtitle = releaseNotes
    ? 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE_WITH_LIST'
    : 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE';
  // `String` accepts both the boolean true and the text 'true'; a missing value becomes
  // 'undefined' and does not match. An optional update can wait whatever the service says.
  const canWait = !required || String(versions.forceUpdateLater) === 'true';
  // Swallows the back press even for an optional update, so the person has to answer with a
  // button.
  useBackPress(() => true);
  usePreventDismiss('response-required');

  const close = () => void NavigationService.dismissModal(componentId);
  // Lowers both flags and then closes. `close` alone would leave the offer standing in the store
  // for the next screen that shows it.
  const postpone = () => {
    dispatch(showModal(false));
    dispatch(isRequired(false));
    close();
  };

  // `||` also replaces empty texts from the service with the translations. The cross follows
  // `required`, but the later button follows `canWait`: a required update with `forceUpdateLater`
  // 'true' has only the later button.
  return (
    <UpdateNotice
      version={newVersion}
      title={versions.title || get('NATIVE_FORCE_UPDATE_MODAL_TITLE')}
      subtitle={versions.subtitle || get(defaultSubtitle)}
      updateText={versions.updateText || get('NATIVE_FORCE_UPDATE_MODAL_BUTTON')}
      logo={versions.iconLogo ? <ContentImage path={versions.iconLogo} {...LOGO} /> : undefined}
      hasReleaseNotes={releaseNotes !== undefined}
      onClose={required ? undefined : close}
      laterButton={
        canWait
          ? {
              text: versions.updateLaterText || get('NATIVE_FORCE_UPDATE_MODAL_UPDATE_LATER'),
              onPress: postpone,
            }
          : undefined
      }
    >
      {releaseNotes?.map(({ icon, title, description }) => (
        <NoticeRow
          key={title}
          icon={icon ? <ContentImage path={icon} width={32} height={32} /> : null}
          title={title}
          description={description}
        />
      )) ?? <FeatureList />}
    </UpdateNotice>
  );
};

// With the bar hidden, nothing above the notice makes room for the status bar; `UpdateNotice` adds
// that space from the safe area insets.
ForceUpdate.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: 'transparent',
  statusBarStyle: 'dark',
} as const;

export default ForceUpdate;
