import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useAnnounceMissingChoice } from '../../../ui/forms/useAnnounceMissingChoice';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type CheckoutSectionItemProps = {
  label: string;
  /** Shown until the customer has chosen something. */
  placeholder?: string;
  /** The current choice. */
  children?: ReactNode;
  /** Marks a missing choice: without it, the order can't be placed. */
  hasError?: boolean;
  /** Missing while nothing can be chosen here. */
  onPress?: () => void;
  testID?: string;
  labelTestID?: string;
  iconTestId?: string;
};

/** A row with one of the customer's choices. A press opens the screen that changes it. */
export function CheckoutSectionItem({
  label,
  placeholder,
  children,
  hasError = false,
  onPress,
  testID,
  labelTestID,
  iconTestId,
}: CheckoutSectionItemProps) {
  const { t } = useTranslation();
  const isMissing = hasError && !children;
  useAnnounceMissingChoice(label, isMissing);
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      aria-invalid={isMissing}
      accessibilityHint={isMissing ? t('error.requiredField') : undefined}
      testID={testID}
      style={styles.row}
    >
      <GridRow>
        <GridColumn size={3}>
          <Typography size="sm" uppercase testID={labelTestID} style={styles.label}>
            {label}
          </Typography>
        </GridColumn>
        <GridColumn size={9} style={styles.choice}>
          <View style={styles.content}>
            {children ||
              (placeholder ? (
                <Typography style={hasError ? styles.missing : styles.placeholder}>
                  {placeholder}
                </Typography>
              ) : null)}
          </View>
          {onPress ? <Icon svg={ESvg.CHEVRON} size="sm" testID={iconTestId} /> : null}
        </GridColumn>
      </GridRow>
    </Touchable>
  );
}

const styles = createStyles({
  row: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  // Aligns the small label with the first line of the larger text beside it.
  label: { marginTop: '$unit / 2' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: '$unit * 2' },
  content: { flex: 1 },
  placeholder: { color: '$textColorDisabled' },
  missing: { color: '$textColorError' },
});
