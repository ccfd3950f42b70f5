import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { ConsentFormItem } from './ConsentFormItem';
import type { ConsentTarget } from './consentItems';
import type { ConsentFormItemState } from './useConsentFormContainer';

type ConsentFormContentProps = {
  items: readonly ConsentFormItemState[];
  onNavigateTo: (target: ConsentTarget) => void;
};

/** What the law wants to be agreed to one by one, and a way to tick all of it at once. */
export function ConsentFormContent({ items, onNavigateTo }: ConsentFormContentProps) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.top}>
        <Typography style={styles.title}>{t('consentForm.title')}</Typography>
        <View style={styles.agreeAll}>
          <ConsentFormItem
            label={t('consentForm.agreeAll')}
            checkbox={{
              checked: items.every(({ checkbox }) => checkbox.checked),
              onChange: (isChecked) =>
                items.forEach(({ checkbox }) => checkbox.onChange(isChecked)),
            }}
          />
        </View>
      </View>
      <View style={styles.line} />
      <View style={styles.items}>
        {items.map(({ label, target, checkbox, error }) => (
          <ConsentFormItem
            key={label}
            label={label}
            onPressLink={target && (() => onNavigateTo(target))}
            checkbox={checkbox}
            isRequired
            error={error}
          />
        ))}
      </View>
    </>
  );
}

const styles = createStyles({
  top: { paddingTop: '$unit * 4', paddingHorizontal: '$unit * 2' },
  title: { color: '$textColorPrimary' },
  agreeAll: { marginTop: '$unit * 6' },
  line: {
    height: 1,
    marginTop: '$unit * 6',
    marginBottom: '$unit * 1.5',
    backgroundColor: '$dividerColor',
  },
  items: { paddingHorizontal: '$unit * 2', paddingVertical: '$unit * 3' },
});
