import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useTravelerForm } from '#/components/form/useTravelerForm';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';
import { Navigation } from '#/platform/navigation';
import { destroy } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/profile/savePerson';
import { getMember } from '#/store/sessionSelectors';

import {
  getDocumentSlot,
  getProfileSectionFormId,
  hasDocument,
  MEMBER_LOCKED_FIELDS,
  type DocumentKind,
  type ProfileSection,
  fieldsBySection,
} from '../shared/profileSections';
import { useCloseOnMemberChange } from '../shared/useCloseOnMemberChange';
import { AlertAction } from './AlertAction';
import { ProfileSectionForm } from './ProfileSectionForm';
import { validateProfileSection, getInitialValues } from './profileSectionValues';
import { useTravelerSaver } from './useTravelerSaver';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSENGERS_MODAL_FORM: {
      owner: PersonOwner;
      section: ProfileSection;
      title: string;
      closedHints?: Set<DocumentKind>;
    };
  }
}

/** The profile finds saved travelers by their nickname, so it cannot be changed. */
const getLockedFields = (owner: PersonOwner, section: ProfileSection): readonly PersonField[] => {
  if (owner === 'member') return section === 'personal' ? MEMBER_LOCKED_FIELDS : [];
  return owner === 'new' ? [] : ['nickname'];
};

const documentTexts = {
  passport: {
    name: 'Passport',
    remove: 'NATIVE_PRO_APP_TRAVELDOCS_DELETE_PASSPORT',
    question: 'NATIVE_PRO_APP_TRAVELDOCS_DISCLAIMER_DELETE_PASSPORT',
  },
  visa: {
    name: 'Visa',
    remove: 'NATIVE_PRO_APP_TRAVELDOCS_DELETE_VISA',
    question: 'NATIVE_PRO_APP_TRAVELDOCS_DISCLAIMER_DELETE_VISA',
  },
} as const;

/**
 * Returns the person as stored when the form opened. Data that arrives later must not replace the
 * user's input.
 */
const useInitialTraveler = (owner: PersonOwner) => {
  const store = useStore<RootState>();
  const [opened] = useState(() => {
    const state = store.getState();
    const person = getPerson(state, owner);
    const travelers = owner === 'new' ? getMember(state)?.travelers.items : undefined;
    return {
      person,
      values: getInitialValues(person),
      nicknames: (travelers ?? []).map(({ nickname }) => nickname),
    };
  });
  return opened;
};

const EditTraveler = (props: PropsOf<'MY_PROFILE_PASSENGERS_MODAL_FORM'>) => {
  const { componentId, owner, section, title, closedHints } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  useCloseOnMemberChange();
  const { person, values, nicknames } = useInitialTraveler(owner);
  const isMember = owner === 'member';
  const form = getProfileSectionFormId(section);
  const saving = useTravelerSaver(owner, person, form);
  const { markSaved } = useTravelerForm(form, values);
  const [locked] = useState(() => getLockedFields(owner, section));
  const slot = getDocumentSlot(section);
  const texts = slot && documentTexts[slot.kind];
  const isSavedDocument = slot !== undefined && hasDocument(person, slot);
  /**
   * Fields of the last save. The next save sends them again, even if the user has restored the old
   * values: the server may have saved them although its response was lost.
   */
  const sentFields = useRef<readonly PersonField[]>([]);

  const save = async (enteredValues: FormValues) => {
    const hasChanged = (name: PersonField) =>
      sentFields.current.includes(name) || !isDeepEqual(enteredValues[name], values[name]);
    // A document or an emergency contact is saved as a whole. Otherwise only changed fields are
    // sent, as another device may have corrected the rest.
    const isAlwaysSent = (name: PersonField) =>
      section !== 'personal' && name !== 'countryOfResidence';
    const fields = fieldsBySection[section].filter(
      (name) => !locked.includes(name) && (isAlwaysSent(name) || hasChanged(name)),
    );
    sentFields.current = fields;
    const action = texts && (`${isSavedDocument ? 'update' : 'create'}${texts.name}` as const);
    if (!(await saving.save({ values: enteredValues, fields, action }))) return;
    // If the user has closed and reopened the form, its fields may contain newer input.
    if (Navigation.isOpen(componentId)) markSaved();
  };
  const [isConfirming, setIsConfirming] = useState(false);
  const remove = async () => {
    setIsConfirming(false);
    if (!slot || !texts) return;
    const { kind, suffix } = slot;
    const number = `${kind}Number${suffix}` as const;
    const change = {
      values: { [number]: '' },
      fields: [number],
      action: `delete${texts.name}`,
    } as const;
    // Discards the input for the deleted document, because another one may take its slot.
    markSaved();
    // Once the user has left the page, the form may already belong to another traveler.
    if (!(await saving.save(change)) || !Navigation.isOpen(componentId)) return;
    // The other document may have moved to this slot.
    dispatch(destroy(getProfileSectionFormId(suffix ? kind : `${kind}2`)));
  };

  return (
    <>
      <ProfileSectionForm
        owner={owner}
        section={section}
        title={title}
        locked={locked}
        closedHints={closedHints}
        form={form}
        // If the user closes the form by mistake, the input is still there when it opens again.
        destroyOnUnmount={saving.success !== undefined}
        validate={(enteredValues) =>
          validateProfileSection(enteredValues, { person, isMember, nicknames })
        }
        saving={saving}
        onSave={save}
        removal={
          isSavedDocument && texts
            ? { label: t(texts.remove), onPress: () => setIsConfirming(true) }
            : undefined
        }
        onClose={() => NavigationService.dismissModal(componentId)}
      />
      {texts && (
        <AlertAction
          visible={isConfirming}
          message={t(texts.question)}
          textCancelButton={t('NATIVE_PRO_APP_TRAVELDOCS_CTA_CANCEL')}
          textActionButton={t('NATIVE_PRO_APP_TRAVELDOCS_CTA_DELETE')}
          onPress={remove}
          onPressCancel={() => setIsConfirming(false)}
        />
      )}
    </>
  );
};

EditTraveler.navigatorStyle = { navBarHidden: true, statusBarColor: colors.BLACK };

export default EditTraveler;
