import { StyleSheet } from 'react-native';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import IconRound from '#/components/controls/icon-round/IconRound';
import { type FormSnapshot, useFormSelector } from '#/components/form/engine/useFormSelector';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { useTranslations } from '#/components/text';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';
import type { PersonOwner } from '#/store/profile/savePerson';

import { checkErrorsTravelsDocs } from '../shared/checkErrorsTravelsDocs';
import {
  getDocumentSlot,
  type DocumentKind,
  type ProfileSection,
  fieldsBySection,
} from '../shared/profileSections';
import { isExpiryWarning } from '../shared/travelerValidation';
import { ProfileSectionFields } from './ProfileSectionFields';
import { ProfileSectionLayout } from './ProfileSectionLayout';
import type { useTravelerSaver } from './useTravelerSaver';

interface Props {
  owner: PersonOwner;
  section: ProfileSection;
  title: string;
  locked: readonly PersonField[];
  closedHints?: Set<DocumentKind>;
  saving: ReturnType<typeof useTravelerSaver>;
  onSave: (values: FormValues) => unknown;
  removal?: { label: string; onPress: () => unknown };
  onClose: () => unknown;
}

/** Errors in these fields do not disable the save button. They appear when the user presses it. */
const VALIDATED_ON_SUBMIT: readonly string[] = ['email', 'middleName', 'phone'];

const hasBlockingErrors =
  (names: readonly string[]) =>
  ({ errors }: FormSnapshot): boolean =>
    names.some(
      (name) =>
        !VALIDATED_ON_SUBMIT.includes(name) && errors[name] && !isExpiryWarning(errors[name]),
    );

const SaveNotification = ({ saving, onClose }: Pick<Props, 'saving' | 'onClose'>) => {
  const t = useTranslations();
  const { success, rejection, dismissRejection } = saving;
  if (success) {
    return (
      <AlertNotification
        title={t(success)}
        icon={<IconRound size={22} icon="CHECK" color="QV_GREEN" background="WHITE" />}
        color="QV_GREEN"
        removeAfter
        onPress={onClose}
      />
    );
  }
  return (
    rejection && (
      <AlertNotification
        title={checkErrorsTravelsDocs(rejection)}
        icon={<IconRound size={22} icon="CROSS" color="QV_RED" background="WHITE" iconSize={10} />}
        color="QV_RED"
        removeAfter
        onPress={dismissRejection}
      />
    )
  );
};

const Form = (props: Props & InjectedFormProps) => {
  const { owner, section, title, locked, closedHints, saving, removal, onClose, handleSubmit } =
    props;
  const t = useTranslations();
  const { isSaving, isDeleted, success } = saving;
  const emptyLockedFields = useFormSelector(({ values }) => locked.filter((name) => !values[name]));
  // Locked fields without a value are hidden, because the member cannot fill them in here.
  const names = fieldsBySection[section].filter(
    (name) => !emptyLockedFields.includes(name) && (owner !== 'member' || name !== 'nickname'),
  );
  const isIncomplete = useFormSelector(hasBlockingErrors(names));
  // Check-in can use only a complete visa.
  const slot = getDocumentSlot(section);
  const lockedFields: readonly PersonField[] =
    isIncomplete && slot?.kind === 'visa'
      ? [...locked, `visaRecoverInCheckIn${slot.suffix}`]
      : locked;
  return (
    <ProfileSectionLayout
      title={title}
      notification={<SaveNotification saving={saving} onClose={onClose} />}
      footer={
        success ? (
          <ButtonGeneral size="big" onPress={onClose}>
            {t('NATIVE_BUTTON_CLOSE')}
          </ButtonGeneral>
        ) : (
          <ButtonGeneral
            size="big"
            requireInternet
            isLoading={isSaving}
            disabled={isIncomplete || isSaving}
            onPress={() => void handleSubmit()}
          >
            {t('NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION')}
          </ButtonGeneral>
        )
      }
      onClose={onClose}
    >
      {!isDeleted && (
        <>
          <ProfileSectionFields
            owner={owner}
            section={section}
            names={names}
            // Input that the user enters during a save would look saved.
            locked={isSaving ? names : lockedFields}
            closedHints={closedHints}
            isSaved={Boolean(success)}
          />
          {removal && !success && (
            <ButtonFlat
              isFullWidth={false}
              textColor="QV_BRAND_BLUE"
              borderColor="QV_BRAND_BLUE"
              backgroundColor="TRANSPARENT"
              isDisabled={isSaving}
              onPress={removal.onPress}
              style={styles.delete}
            >
              {removal.label}
            </ButtonFlat>
          )}
        </>
      )}
    </ProfileSectionLayout>
  );
};

export const ProfileSectionForm = withForm<Props>({
  isWarning: isExpiryWarning,
  onSubmit: (values, _dispatch, { onSave }) => onSave(values),
})(Form);

const styles = StyleSheet.create({
  delete: { alignSelf: 'flex-end' },
});
