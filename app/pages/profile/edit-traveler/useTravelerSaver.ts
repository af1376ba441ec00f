import { useState } from 'react';
import { useStore } from 'react-redux';

import { showMessage } from '#/config/showMessage';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { Navigation, useScreenId } from '#/platform/navigation';
import { getForm, setFormNotes } from '#/reducers/form';
import type { AppStore } from '#/store/asyncActions';
import { type PersonAction, type PersonOwner, savePerson } from '#/store/profile/savePerson';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import {
  checkErrorsTravelsDocs,
  checkIfCodeErrorVisaExist,
} from '../shared/checkErrorsTravelsDocs';

declare module '#/models/forms/FormFields' {
  interface FormNotes {
    /** Values of earlier attempts to save the form. */
    sentValues?: readonly PersonValues[];
  }
}

const TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';

const successMessages: Record<PersonAction, TranslationKey> = {
  createPassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_SAVE`,
  updatePassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_UPDATE`,
  deletePassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_DELETE`,
  createVisa: `${TEXT_PREFIX}VISA_SUCCESS_SAVE`,
  updateVisa: `${TEXT_PREFIX}VISA_SUCCESS_UPDATE`,
  deleteVisa: `${TEXT_PREFIX}VISA_SUCCESS_DELETE`,
};

interface SaveResult {
  success?: TranslationKey;
  isDeleted?: boolean;
  rejection?: string;
}

interface TravelerChange {
  values: PersonValues;
  fields: readonly ProfileField[];
  action?: PersonAction;
}

const getVisaErrorParameters = ({ fields }: TravelerChange) => ({
  event: 'profileVisa',
  eventAction: 'updateVisa',
  eventCategory: fields.some((field) => field.endsWith('2')) ? 'visa2' : 'visa1',
  eventLabel: 'Fail',
});

export const useTravelerSaver = (
  owner: PersonOwner,
  initialPerson: UserProfilePassengerUIModel,
  form: string,
) => {
  const { dispatch, getState } = useStore() as AppStore;
  const componentId = useScreenId();
  const [isSaving, setIsSaving] = useState(false);
  const [result, setResult] = useState<SaveResult>();

  const save = async (change: TravelerChange): Promise<boolean> => {
    setIsSaving(true);
    setResult(undefined);
    const { sentValues = [] } = getForm(getState(), form).notes ?? {};
    dispatch(setFormNotes(form, { sentValues: [...sentValues, change.values] }));
    const rejection = await dispatch(savePerson({ owner, initialPerson, sentValues, ...change }));
    setIsSaving(false);
    if (!rejection) {
      const { action } = change;
      setResult({
        success: action ? successMessages[action] : `${TEXT_PREFIX}SUCCESS_SAVE_INFO_GENERAL`,
        isDeleted: action?.startsWith('delete'),
      });
      return true;
    }
    setResult({ rejection });
    // If the user has left the page, a message shows the rejection.
    if (!Navigation.isOpen(componentId)) void showMessage(checkErrorsTravelsDocs(rejection));
    if (checkIfCodeErrorVisaExist(rejection)) {
      dispatch(TrackingActions.trackEventVisaScanningError(getVisaErrorParameters(change)));
    }
    return false;
  };
  return {
    save,
    isSaving,
    ...result,
    dismissRejection: () => setResult(undefined),
  };
};
