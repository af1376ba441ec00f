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

const TEXT = 'NATIVE_PRO_APP_TRAVELDOCS_';

const successes: Record<PersonAction, TranslationKey> = {
  createPassport: `${TEXT}PASSPORT_SUCCESS_SAVE`,
  updatePassport: `${TEXT}PASSPORT_SUCCESS_UPDATE`,
  deletePassport: `${TEXT}PASSPORT_SUCCESS_DELETE`,
  createVisa: `${TEXT}VISA_SUCCESS_SAVE`,
  updateVisa: `${TEXT}VISA_SUCCESS_UPDATE`,
  deleteVisa: `${TEXT}VISA_SUCCESS_DELETE`,
};

/** What has become of a save: how to tell that it worked, or the code with which it was refused. */
interface Outcome {
  success?: TranslationKey;
  /** The paper is gone, and its fields with it. */
  isDeleted?: boolean;
  refusal?: string;
}

interface Change {
  values: PersonValues;
  shown: readonly ProfileField[];
  action?: PersonAction;
}

/** A visa that was refused, as analytics know it. */
const describeVisa = ({ shown }: Change) => ({
  event: 'profileVisa',
  eventAction: 'updateVisa',
  eventCategory: shown.some((field) => field.endsWith('2')) ? 'visa2' : 'visa1',
  eventLabel: 'Fail',
});

/** Saves a part of a person, one save at a time, and tells what has become of it. `known` is who the form began with. */
export const useSaving = (owner: PersonOwner, known: UserProfilePassengerUIModel) => {
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const [isSaving, setSaving] = useState(false);
  const [outcome, setOutcome] = useState<Outcome>();

  const save = async (change: Change): Promise<boolean> => {
    setSaving(true);
    setOutcome(undefined);
    const refusal = await dispatch(savePerson({ owner, known, ...change }));
    setSaving(false);
    if (!refusal) {
      const { action } = change;
      setOutcome({
        success: action ? successes[action] : `${TEXT}SUCCESS_SAVE_INFO_GENERAL`,
        isDeleted: action?.startsWith('delete'),
      });
      return true;
    }
    setOutcome({ refusal });
    // Who has left the page meanwhile hears of it all the same.
    if (!Navigation.isOpen(componentId)) void showMessage(checkErrorsTravelsDocs(refusal));
    if (checkIfCodeErrorVisaExist(refusal)) {
      dispatch(TrackingActions.trackEventVisaScanningError(describeVisa(change)));
    }
    return false;
  };
  return {
    save,
    isSaving,
    ...outcome,
    forgetRefusal: () => setOutcome(undefined),
  };
};
