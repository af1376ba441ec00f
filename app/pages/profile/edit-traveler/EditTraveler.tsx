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
import { getPerson, type PersonOwner } from '#/store/savePerson';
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
      part: ProfileSection;
      title: string;
      /** Hints that were closed since somebody came to the traveller. */
      closedHints?: Set<DocumentKind>;
    };
  }
}

/** By their nickname the profile finds saved travellers again. */
const getLockedFields = (owner: PersonOwner, part: ProfileSection): readonly PersonField[] => {
  if (owner === 'member') return part === 'personal' ? MEMBER_LOCKED_FIELDS : [];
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

/** What the profile knew when the form opened. Nothing that arrives later takes away what is typed. */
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

/** One part of a person, such as a passport, filled in and saved by itself. */
const EditTraveler = (props: PropsOf<'MY_PROFILE_PASSENGERS_MODAL_FORM'>) => {
  const { componentId, owner, part, title, closedHints } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  useCloseOnMemberChange();
  const { person, values, nicknames } = useInitialTraveler(owner);
  const isMember = owner === 'member';
  const saving = useTravelerSaver(owner, person);
  const form = getProfileSectionFormId(part);
  const { markSaved } = useTravelerForm(form, values);
  const [locked] = useState(() => getLockedFields(owner, part));
  const place = getDocumentSlot(part);
  const words = place && documentTexts[place.kind];
  const isSavedPaper = place !== undefined && hasDocument(person, place);
  /** The airline may have it although its answer was lost: then it has to hear that it was taken back. */
  const sent = useRef<readonly PersonField[]>([]);

  const save = async (typed: FormValues) => {
    const isNews = (name: PersonField) =>
      sent.current.includes(name) || !isDeepEqual(typed[name], values[name]);
    // A paper, or whom to call, is only true as a whole. Of all else another phone may have corrected the rest meanwhile.
    const isOfWhole = (name: PersonField) => part !== 'personal' && name !== 'countryOfResidence';
    const shown = fieldsBySection[part].filter(
      (name) => !locked.includes(name) && (isOfWhole(name) || isNews(name)),
    );
    sent.current = shown;
    const action = words && (`${isSavedPaper ? 'update' : 'create'}${words.name}` as const);
    if (!(await saving.save({ values: typed, shown, action }))) return;
    // After Back the fields may hold what was typed since.
    if (Navigation.isOpen(componentId)) markSaved();
  };
  const [isAsking, setAsking] = useState(false);
  const remove = async () => {
    setAsking(false);
    if (!place || !words) return;
    const { kind, suffix } = place;
    const number = `${kind}Number${suffix}` as const;
    const change = {
      values: { [number]: '' },
      shown: [number],
      action: `delete${words.name}`,
    } as const;
    // What was typed goes with the paper: another one may take its place.
    markSaved();
    // Who has left the page may be filling in the papers of somebody else.
    if (!(await saving.save(change)) || !Navigation.isOpen(componentId)) return;
    // The other paper may have moved up.
    dispatch(destroy(getProfileSectionFormId(suffix ? kind : `${kind}2`)));
  };

  return (
    <>
      <ProfileSectionForm
        owner={owner}
        section={part}
        title={title}
        locked={locked}
        closedHints={closedHints}
        form={form}
        // Who closes it by mistake finds everything as it was.
        destroyOnUnmount={saving.success !== undefined}
        validate={(typed) => validateProfileSection(typed, { person, isMember, nicknames })}
        saving={saving}
        onSave={save}
        removal={
          isSavedPaper && words
            ? { label: t(words.remove), onPress: () => setAsking(true) }
            : undefined
        }
        onClose={() => NavigationService.dismissModal(componentId)}
      />
      {words && (
        <AlertAction
          visible={isAsking}
          message={t(words.question)}
          textCancelButton={t('NATIVE_PRO_APP_TRAVELDOCS_CTA_CANCEL')}
          textActionButton={t('NATIVE_PRO_APP_TRAVELDOCS_CTA_DELETE')}
          onPress={remove}
          onPressCancel={() => setAsking(false)}
        />
      )}
    </>
  );
};

EditTraveler.navigatorStyle = { navBarHidden: true, statusBarColor: colors.BLACK };

export default EditTraveler;
