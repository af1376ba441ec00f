import { useSelector } from 'react-redux';

import { getMemberColor } from '#/components/account/memberColor';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useTranslations } from '#/components/text';
import { PICKER_SCREENS } from '#/components/form/openPicker';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { getMember } from '#/store/sessionSelectors';

import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';
import { useDiscardUnsavedSections } from '../shared/useDiscardUnsavedSections';
import { TravelerCard } from './TravelerCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSENGERS_INFO: NoProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM,
  ScreenNames.MY_PROFILE_PASSENGERS_MODAL_FORM,
  ...PICKER_SCREENS,
];

const SavedTravelers = () => {
  const t = useTranslations();
  useCloseOnMemberChange();
  useDiscardUnsavedSections();
  usePreloadScreens(NEXT_SCREENS);
  const member = useSelector(getMember);
  const color = useSelector(getMemberColor);
  useTrackScreenView('Profile Visa - Passenger Information');

  const edit = useStableCallback((traveler: UserProfilePassengerUIModel, isMember: boolean) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM,
      title: t('NATIVE_PASSENGER_INFO_CARD_EDIT_BUTTON'),
      topBarColor: color,
      passProps: { owner: isMember ? 'member' : { nickname: traveler.nickname, id: traveler.id } },
    }),
  );
  // The server needs the personal data of a traveler before it can store anything else.
  const add = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_PROFILE_PASSENGERS_MODAL_FORM,
      passProps: {
        owner: 'new',
        section: 'personal',
        title: t('NATIVE_PASSENGER_DETAILS_BUTTON_ADD_INFORMATION'),
      },
    });

  return (
    <Page
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={add}>
            {t('NATIVE_SETTINGS_PASSENGER_DETAILS_ADD_PASSENGER')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      {member && <TravelerCard isMember traveler={member.passengerData} onEdit={edit} />}
      {member?.travelers.items.map((traveler) => (
        <TravelerCard
          key={`${traveler.nickname} ${traveler.id}`}
          isMember={false}
          traveler={traveler}
          onEdit={edit}
        />
      ))}
    </Page>
  );
};

SavedTravelers.navigatorOptions = createTopBar({
  title: 'NATIVE_SAVED_TRAVELERS_TITLE',
});

export default SavedTravelers;
