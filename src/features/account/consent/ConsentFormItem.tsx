import { useId } from 'react';
import { Pressable, View } from 'react-native';

import { RichText } from '../../../i18n/RichText';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';

type ConsentFormItemProps = {
  /** The text inside the tag "TextLink" becomes a link. */
  label: string;
  onPressLink?: () => void;
  checkbox: { checked: boolean; onChange: (isChecked: boolean) => void };
  isRequired?: boolean;
  error?: boolean;
};

export function ConsentFormItem({
  label,
  onPressLink,
  checkbox: { checked, onChange },
  isRequired = false,
  error = false,
}: ConsentFormItemProps) {
  const { t } = useTranslation();
  const remark = { id: useId(), text: t('consentForm.requiredField') };
  return (
    <View style={styles.row}>
      <Checkbox
        size="md"
        indicatorSize="md"
        accessibilityLabel={label.replace(/<[^>]*>/g, '')}
        checked={checked}
        invalid={error}
        accessibilityDescription={isRequired ? remark : undefined}
        onChange={onChange}
      />
      {/* A tap on the text also ticks the checkbox. Screen readers use the checkbox itself, and the
         link in the text. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => onChange(!checked)}
        style={styles.label}
      >
        <Typography style={styles.text}>
          <RichText text={label} components={{ TextLink: <TextLink onPress={onPressLink} /> }} />
        </Typography>
        {isRequired ? (
          <Typography id={remark.id} size="sm" style={[styles.required, error && styles.missing]}>
            {remark.text}
          </Typography>
        ) : null}
      </Pressable>
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: '$unit * 1.5' },
  label: { flexShrink: 1, marginLeft: '$unit * 2' },
  text: { color: '$textColorPrimary' },
  required: { marginTop: '$unit', color: '$textColorSecondary' },
  missing: { color: '$textColorError' },
});
