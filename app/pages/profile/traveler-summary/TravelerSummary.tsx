import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import Card from '#/components/layout/card/Card';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { ScreenNames } from '#/config/ScreenNames';
import { showMessage } from '#/config/showMessage';
import { colors } from '#/config/theme';
import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { toPersonValues } from '#/models/person/profileFields';
import { showDialog } from '#/platform/dialog';
import { useIsOnTop } from '#/platform/navigation';
import { retrieveCountries } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  getPerson,
  isNicknameShared,
  type PersonOwner,
  removeTraveler,
} from '#/store/profile/savePerson';
import { getMember } from '#/store/sessionSelectors';

import type { DocumentKind, ProfileSection } from '../shared/profileSections';
import { REQUIRED_CONTACTS, profileTravelerInfoValidation } from '../shared/travelerValidation';
import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';
import { useDiscardUnsavedSections } from '../shared/useDiscardUnsavedSections';
import { areAllDocumentsComplete } from './areDocumentsComplete';
import { getProfileSectionTitle } from './getProfileSectionTitle';
import { SectionTitle, ProfileSectionCard } from './ProfileSectionCard';
import { DocumentList } from './DocumentList';
import { TravelerContext, type TravelerContextValue, useTraveler } from './TravelerContext';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM: { owner: Exclude<PersonOwner, 'new'> };
  }
}

type Props = PropsOf<'MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM'> & {
  dispatch: AppDispatch;
  language: string;
};

const useTravelerContextValue = (
  { owner }: Props,
  hasSharedNickname: boolean,
): TravelerContextValue => {
  const t = useTranslations();
  const person = useSelector((state: RootState) => getPerson(state, owner));
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const values = useMemo(() => toPersonValues(person), [person]);
  const errors = useMemo(
    () =>
      profileTravelerInfoValidation({
        ...values,
        ...REQUIRED_CONTACTS,
        isMember: owner === 'member',
      }),
    [values, owner],
  );
  const [closedHints] = useState(() => new Set<DocumentKind>());
  const edit = async (section: ProfileSection) => {
    if (hasSharedNickname) return showMessage('', t('NATIVE_TRAVELER_NICKNAME_SHARED'));
    await loadPhoneNumberLibrary();
    return NavigationService.showModal({
      screen: ScreenNames.MY_PROFILE_PASSENGERS_MODAL_FORM,
      passProps: { owner, section, title: t(getProfileSectionTitle(section, person)), closedHints },
    });
  };
  return { owner, person, values, errors, countries, edit };
};

/**
 * Closes the page once the traveler was removed from the profile, on any device, or the session has
 * ended. Waits while a form covers the page, because closing would discard its input.
 */
const useCloseWhenTravelerRemoved = ({ componentId, owner }: Props): void => {
  const isRemoved = useSelector((state: RootState) => {
    const member = getMember(state);
    return (
      !member ||
      (typeof owner === 'object' &&
        !member.travelers.items.some(({ nickname }) => nickname === owner.nickname))
    );
  });
  const isOnTop = useIsOnTop();
  useEffect(() => {
    if (isRemoved && isOnTop) void NavigationService.dismissModal(componentId);
  }, [componentId, isRemoved, isOnTop]);
};

const RemoveButton = ({ nickname }: { nickname: string }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [isRemoving, remove] = useAsyncCallback(() => dispatch(removeTraveler(nickname)));
  const confirmRemoval = () =>
    showDialog({
      title: '',
      message: t('NATIVE_REMOVE_PASSENGER_ALERT_BODY'),
      buttons: [
        { text: t('NATIVE_BUTTON_CANCEL'), isCancel: true },
        { text: t('NATIVE_BUTTON_ACCEPT'), isDestructive: true, onPress: remove },
      ],
    });
  return (
    <ButtonFlat
      isFullWidth={false}
      textColor="QV_BRAND_BLUE"
      borderColor="QV_BRAND_BLUE"
      backgroundColor="TRANSPARENT"
      isLoading={isRemoving}
      isDisabled={isRemoving}
      onPress={confirmRemoval}
      style={styles.remove}
    >
      {t('NATIVE_REMOVE_PASSENGER')}
    </ButtonFlat>
  );
};

const TravelDocuments = () => {
  const t = useTranslations();
  const traveler = useTraveler();
  const { passports, visas } = traveler.person;
  return (
    <Card padding={16} style={styles.documents}>
      <SectionTitle
        title="NATIVE_PRO_APP_TRAVELDOCS_TITTLE"
        isComplete={areAllDocumentsComplete(traveler)}
      />
      {passports.items.length > 1 && visas.items.length > 1 && (
        <Text tone="secondary">{t('NATIVE_PRO_APP_TRAVELDOCS_SELECT_MAIN_DOCUMENT')}</Text>
      )}
      <DocumentList kind="passport" />
      <View style={styles.rule} />
      <DocumentList kind="visa" />
    </Card>
  );
};

const TravelerSummary = (props: Props) => {
  const { dispatch, language, owner } = props;
  useCloseOnMemberChange();
  useDiscardUnsavedSections();
  useCloseWhenTravelerRemoved(props);
  const t = useTranslations();
  const hasSharedNickname = useSelector((state: RootState) => isNicknameShared(state, owner));
  const traveler = useTravelerContextValue(props, hasSharedNickname);
  const hasCountries = traveler.countries.length > 0;
  useEffect(() => {
    if (!hasCountries) void dispatch(retrieveCountries(language));
  }, [hasCountries, dispatch, language]);

  return (
    <TravelerContext value={traveler}>
      <Page>
        {hasSharedNickname && <Notice>{t('NATIVE_TRAVELER_NICKNAME_SHARED')}</Notice>}
        <ProfileSectionCard
          section="personal"
          title="NATIVE_SETTINGS_PASSENGER_DETAILS_PASSENGER_INFORMATION"
        />
        <ProfileSectionCard section="contact" title="NATIVE_PASSENGER_PROFILE_CONTACT_NAME" />
        <TravelDocuments />
        <ProfileSectionCard
          section="emergencyContact"
          title="NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_NAME"
        />
        {typeof owner === 'object' && !hasSharedNickname && (
          <RemoveButton nickname={owner.nickname} />
        )}
      </Page>
    </TravelerContext>
  );
};

TravelerSummary.navigatorOptions = createTopBar({ showClose: true });

export default TravelerSummary;

const styles = StyleSheet.create({
  documents: { gap: 12 },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
  remove: { alignSelf: 'flex-end' },
});
