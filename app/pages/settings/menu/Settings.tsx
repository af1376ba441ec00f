/*
 * Shows the settings menu and opens the screen behind each row. The rows come from a fixed table,
 * filtered by sign-in state, and a press goes through `goTo`, which first tracks the choice and
 * then navigates. The version line at the bottom has a second use: a long press copies the store's
 * state as text for support.
 */
import { useSelector } from 'react-redux';

import { useDeviceToken } from '#/components/account/useDeviceToken';
import { Page } from '#/components/page/Page';
import { VersionLine } from '#/components/page/VersionLine';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import { type GlyphName } from '#/config/theme';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { copyText } from '#/platform/clipboard';
import type { AppDispatch } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { serializeStateForSupport } from './serializeStateForSupport';
import { SettingRow } from './SettingRow';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
}

/**
 * `isOnlyForGuests` hides the row once the user is signed in, and `isModal` opens the screen over
 * the menu instead of pushing it. A row with neither flag is shown to everybody and pushed.
 */
interface Row {
  screen: ScreenWithoutProps;
  title: TranslationKey;
  icon: GlyphName;
  isOnlyForGuests?: boolean;
  isModal?: boolean;
}

/**
 * The order here is the order on the page. `screen` also serves as the React key and as the
 * tracking payload, so a screen should appear once.
 */
const rows: readonly Row[] = [
  {
    screen: ScreenNames.SETTINGS_STOREFRONT,
    title: 'NATIVE_PAGETITLE_SETTINGS_STOREFRONT',
    icon: 'WORLD_LANGUAGE',
  },
  {
    screen: ScreenNames.SETTINGS_PASSENGER_DETAILS,
    title: 'NATIVE_PAGETITLE_SETTINGS_PASSENGER_DETAILS',
    icon: 'MALE_FEMALE',
    isOnlyForGuests: true,
  },
  {
    screen: ScreenNames.SETTINGS_NOTIFICATIONS,
    title: 'NATIVE_PAGETITLE_SETTINGS_NOTIFICATIONS',
    icon: 'BELL',
  },
  {
    screen: ScreenNames.SETTINGS_LEGAL,
    title: 'NATIVE_PAGETITLE_SETTINGS_LEGAL',
    icon: 'DOCUMENT',
  },
  {
    screen: ScreenNames.TUTORIAL,
    title: 'NATIVE_PAGETITLE_SETTINGS_TUTORIAL',
    icon: 'TUTORIAL',
    isModal: true,
  },
];

const Settings = ({ componentId, dispatch }: Props) => {
  const isUserLogin = useSelector(checkIsSignedIn);
  const t = useTranslations();
  const marketingCloudDeviceToken = useDeviceToken();
  useTrackScreenView('settings');

  // The notifications screen gets the device token found here, so it can use it from its first
  // render without waiting for its own lookup. That check comes first, so `isModal` would have no
  // effect on that row.
  const goTo = ({ screen, isModal }: Row) => {
    dispatch(TrackingActions.trackEventSettingsEnterOption(screen));
    if (screen === ScreenNames.SETTINGS_NOTIFICATIONS) {
      const passProps = { marketingCloudDeviceToken };
      void NavigationService.push(componentId, { screen, passProps });
    } else if (isModal) void NavigationService.showModal({ screen, topBarVisible: false });
    else void NavigationService.push(componentId, { screen });
  };
  // The thunk reads the state at the moment of the long press. Selecting the whole state in the
  // component instead would render the menu again on each store change.
  const copyStateForSupport = () =>
    dispatch((_dispatch, getState) => void copyText(serializeStateForSupport(getState())));

  return (
    <Page background="white" padded={false}>
      {rows
        .filter(({ isOnlyForGuests }) => !isOnlyForGuests || !isUserLogin)
        .map((row) => (
          <SettingRow
            key={row.screen}
            title={t(row.title)}
            icon={row.icon}
            onPress={() => goTo(row)}
          />
        ))}
      <VersionLine isLetterOutsideParentheses onLongPress={copyStateForSupport} />
    </Page>
  );
};

Settings.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_SETTINGS', showClose: true });

export default Settings;
