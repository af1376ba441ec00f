import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useTravelerForm } from '#/components/form/useTravelerForm';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { type FormValues, isSameData } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';
import { Navigation } from '#/platform/navigation';
import { destroy } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/savePerson';
import { getMember } from '#/store/sessionSelectors';

import {
  getPaperPlace,
  getPartForm,
  hasPaper,
  MEMBERS_OWN,
  type PaperKind,
  type TravelerPart,
  travelerParts,
} from '../shared/travelerParts';
import { useMembersPage } from '../shared/useMembersPage';
import { AlertAction } from './AlertAction';
import { PartForm } from './PartForm';
import { checkPart, getStartingValues } from './partValues';
import { useSaving } from './useSaving';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSENGERS_MODAL_FORM: {
      owner: PersonOwner;
      part: TravelerPart;
      title: string;
      /** Hints that were closed since somebody came to the traveller. */
      closedHints?: Set<PaperKind>;
    };
  }
}

/** By their nickname the profile finds saved travellers again. */
const getLocked = (owner: PersonOwner, part: TravelerPart): readonly PersonField[] => {
  if (owner === 'member') return part === 'personal' ? MEMBERS_OWN : [];
  return owner === 'new' ? [] : ['nickname'];
};

const paperWords = {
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
const useOpened = (owner: PersonOwner) => {
  const store = useStore<RootState>();
  const [opened] = useState(() => {
    const state = store.getState();
    const person = getPerson(state, owner);
    const travelers = owner === 'new' ? getMember(state)?.travelers.items : undefined;
    return {
      person,
      values: getStartingValues(person),
      nicknames: (travelers ?? []).map(({ nickname }) => nickname),
    };
  });
  return opened;
};

/** One part of a person, such as a passport, filled in and saved by itself. */
const EditTraveler = (props: PropsOf<'MY_PROFILE_PASSENGERS_MODAL_FORM'>) => {
  const { componentId, owner, part, title, closedHints } = props;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  useMembersPage();
  const { person, values, nicknames } = useOpened(owner);
  const isMember = owner === 'member';
  const saving = useSaving(owner, person);
  const form = getPartForm(part);
  const { settle } = useTravelerForm(form, values);
  const [locked] = useState(() => getLocked(owner, part));
  const place = getPaperPlace(part);
  const words = place && paperWords[place.kind];
  const isSavedPaper = place !== undefined && hasPaper(person, place);
  /** The airline may have it although its answer was lost: then it has to hear that it was taken back. */
  const sent = useRef<readonly PersonField[]>([]);

  const save = async (typed: FormValues) => {
    const isNews = (name: PersonField) =>
      sent.current.includes(name) || !isSameData(typed[name], values[name]);
    // A paper, or whom to call, is only true as a whole. Of all else another phone may have corrected the rest meanwhile.
    const isOfWhole = (name: PersonField) => part !== 'personal' && name !== 'countryOfResidence';
    const shown = travelerParts[part].filter(
      (name) => !locked.includes(name) && (isOfWhole(name) || isNews(name)),
    );
    sent.current = shown;
    const action = words && (`${isSavedPaper ? 'update' : 'create'}${words.name}` as const);
    if (!(await saving.save({ values: typed, shown, action }))) return;
    // After Back the fields may hold what was typed since.
    if (Navigation.isOpen(componentId)) settle();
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
    settle();
    // Who has left the page may be filling in the papers of somebody else.
    if (!(await saving.save(change)) || !Navigation.isOpen(componentId)) return;
    // The other paper may have moved up.
    dispatch(destroy(getPartForm(suffix ? kind : `${kind}2`)));
  };

  return (
    <>
      <PartForm
        owner={owner}
        part={part}
        title={title}
        locked={locked}
        closedHints={closedHints}
        form={form}
        // Who closes it by mistake finds everything as it was.
        destroyOnUnmount={saving.success !== undefined}
        validate={(typed) => checkPart(typed, { person, isMember, nicknames })}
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
