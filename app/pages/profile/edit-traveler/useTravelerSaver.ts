import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { showMessage } from '#/config/showMessage';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { type PersonAction, type PersonOwner, savePerson } from '#/store/savePerson';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import {
  checkErrorsTravelsDocs,
  checkIfCodeErrorVisaExist,
} from '../shared/checkErrorsTravelsDocs';

const TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';

const successMessages: Record<PersonAction, TranslationKey> = {
  createPassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_SAVE`,
  updatePassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_UPDATE`,
  deletePassport: `${TEXT_PREFIX}PASSPORT_SUCCESS_DELETE`,
  createVisa: `${TEXT_PREFIX}VISA_SUCCESS_SAVE`,
  updateVisa: `${TEXT_PREFIX}VISA_SUCCESS_UPDATE`,
  deleteVisa: `${TEXT_PREFIX}VISA_SUCCESS_DELETE`,
};

/** What has become of a save: how to tell that it worked, or the code with which it was refused. */
interface SaveResult {
  success?: TranslationKey;
  /** The paper is gone, and its fields with it. */
  isDeleted?: boolean;
  rejection?: string;
}

interface TravelerChange {
  values: PersonValues;
  shown: readonly ProfileField[];
  action?: PersonAction;
}

/** A visa that was refused, as analytics know it. */
const getVisaErrorParameters = ({ shown }: TravelerChange) => ({
  event: 'profileVisa',
  eventAction: 'updateVisa',
  eventCategory: shown.some((field) => field.endsWith('2')) ? 'visa2' : 'visa1',
  eventLabel: 'Fail',
});

/** Saves a part of a person, one save at a time, and tells what has become of it. `initialPerson` is who the form began with. */
export const useTravelerSaver = (
  owner: PersonOwner,
  initialPerson: UserProfilePassengerUIModel,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const [isSaving, setSaving] = useState(false);
  const [outcome, setOutcome] = useState<SaveResult>();

  const save = async (change: TravelerChange): Promise<boolean> => {
    setSaving(true);
    setOutcome(undefined);
    const rejection = await dispatch(savePerson({ owner, initialPerson, ...change }));
    setSaving(false);
    if (!rejection) {
      const { action } = change;
      setOutcome({
        success: action ? successMessages[action] : `${TEXT_PREFIX}SUCCESS_SAVE_INFO_GENERAL`,
        isDeleted: action?.startsWith('delete'),
      });
      return true;
    }
    setOutcome({ rejection });
    // Who has left the page meanwhile hears of it all the same.
    if (!Navigation.isOpen(componentId)) void showMessage(checkErrorsTravelsDocs(rejection));
    if (checkIfCodeErrorVisaExist(rejection)) {
      dispatch(TrackingActions.trackEventVisaScanningError(getVisaErrorParameters(change)));
    }
    return false;
  };
  return {
    save,
    isSaving,
    ...outcome,
    dismissRejection: () => setOutcome(undefined),
  };
};
