import { Keyboard } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { Form } from '../../../ui/forms/Form';
import { TextField } from '../../../ui/forms/TextField';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { getSavedFiltersNameSchema } from '../../../ui/forms/validationSchemas';
import { appTestIDs } from '../../../ui/testIDs';

const SAVED_FILTERS_NAME_MAX_CHARS = 100;

type Names = { name?: string | null };
type Submit = (values: Names) => void;

const { nameInputBox, clearNameButton, submitButton } = appTestIDs.SavedFiltersNameOverlay;

function NameField({ nameHint, onSubmit }: { nameHint: string; onSubmit: Submit }) {
  const { t } = useTranslation();
  const { handleSubmit } = useEnclosingForm<Names>();
  return (
    <TextField
      name="name"
      autoFocus
      hiddenLabel
      label={t('filters.saveFiltersOverlayTitle')}
      description={t('form.optional')}
      placeholder={nameHint}
      maxLength={SAVED_FILTERS_NAME_MAX_CHARS}
      returnKeyType="done"
      submitBehavior="submit"
      onSubmitEditing={handleSubmit((values) => {
        Keyboard.dismiss();
        onSubmit(values);
      })}
      testID={nameInputBox}
      clearButtonTestID={clearNameButton}
    />
  );
}

type SavedFiltersNameFormProps = {
  nameHint: string;
  existingNames: readonly string[];
  onSubmit: Submit;
};

export function SavedFiltersNameForm({
  nameHint,
  existingNames,
  onSubmit,
}: SavedFiltersNameFormProps) {
  const { t } = useTranslation();
  return (
    <Form<Names>
      validationSchema={getSavedFiltersNameSchema(t, existingNames)}
      validationMode="onChange"
      submitTitle={t('filters.saveFiltersOverlayButton')}
      submitTestID={submitButton}
      useKeyboardAvoidingView={false}
      onSubmit={onSubmit}
    >
      <NameField nameHint={nameHint} onSubmit={onSubmit} />
    </Form>
  );
}
