import { StyleSheet } from 'react-native';

import { ButtonFlat } from '#/components/controls/button-flat';
import { ButtonGeneral } from '#/components/controls/button-general';
import { IconRound } from '#/components/controls/icon-round';
import { type FormContent, useFormContent } from '#/components/form/engine/useFormContent';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { useTexts } from '#/components/text';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';
import type { PersonOwner } from '#/store/savePerson';

import { checkErrorsTravelsDocs } from '../shared/checkErrorsTravelsDocs';
import {
  getPaperPlace,
  type PaperKind,
  type TravelerPart,
  travelerParts,
} from '../shared/travelerParts';
import { isExpiryWarning } from '../shared/travelerValidation';
import { PartFields } from './PartFields';
import { PartFrame } from './PartFrame';
import type { useSaving } from './useSaving';

interface Props {
  owner: PersonOwner;
  part: TravelerPart;
  title: string;
  /** What is settled. */
  locked: readonly PersonField[];
  closedHints?: Set<PaperKind>;
  saving: ReturnType<typeof useSaving>;
  onSave: (values: FormValues) => unknown;
  /** Of what can be deleted. */
  removal?: { label: string; onPress: () => unknown };
  onClose: () => unknown;
}

/** These do not hold back the button: a press tells what is wrong with them. */
const TOLD_BY_PRESS: readonly string[] = ['email', 'middleName', 'phone'];

const isMissing =
  (names: readonly string[]) =>
  ({ errors }: FormContent): boolean =>
    names.some(
      (name) => !TOLD_BY_PRESS.includes(name) && errors[name] && !isExpiryWarning(errors[name]),
    );

const Outcome = ({ saving, onClose }: Pick<Props, 'saving' | 'onClose'>) => {
  const t = useTexts();
  const { success, refusal, forgetRefusal } = saving;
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
    refusal && (
      <AlertNotification
        title={checkErrorsTravelsDocs(refusal)}
        icon={<IconRound size={22} icon="CROSS" color="QV_RED" background="WHITE" iconSize={10} />}
        color="QV_RED"
        removeAfter
        onPress={forgetRefusal}
      />
    )
  );
};

const Form = (props: Props & InjectedFormProps) => {
  const { owner, part, title, locked, closedHints, saving, removal, onClose, handleSubmit } = props;
  const t = useTexts();
  const { isSaving, isDeleted, success } = saving;
  const unknown = useFormContent(({ values }) => locked.filter((name) => !values[name]));
  // What the airline does not know of a member cannot be filled in here.
  const names = travelerParts[part].filter(
    (name) => !unknown.includes(name) && (owner !== 'member' || name !== 'nickname'),
  );
  const isIncomplete = useFormContent(isMissing(names));
  // Check-in can take over a whole visa only.
  const place = getPaperPlace(part);
  const openLocked: readonly PersonField[] =
    isIncomplete && place?.kind === 'visa'
      ? [...locked, `visaRecoverInCheckIn${place.suffix}`]
      : locked;
  return (
    <PartFrame
      title={title}
      outcome={<Outcome saving={saving} onClose={onClose} />}
      end={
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
          <PartFields
            owner={owner}
            part={part}
            names={names}
            // What is typed while the rest is being saved would look saved.
            locked={isSaving ? names : openLocked}
            closedHints={closedHints}
            isSettled={Boolean(success)}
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
    </PartFrame>
  );
};

/** The form of one part of a person. */
export const PartForm = withForm<Props>({
  isWarning: isExpiryWarning,
  onSubmit: (values, _dispatch, { onSave }) => onSave(values),
})(Form);

const styles = StyleSheet.create({
  delete: { alignSelf: 'flex-end' },
});
