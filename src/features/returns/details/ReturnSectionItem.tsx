import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useAnnounceMissingChoice } from '../../../ui/forms/useAnnounceMissingChoice';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type ReturnSectionItemProps = {
  label: string;
  /** Shown until the customer has chosen something. */
  placeholder?: string;
  onPress?: () => void;
  /** Marks a missing choice: without it, the return can't be requested. */
  invalid?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A choice for the whole return, such as the address. */
export function ReturnSectionItem({
  label,
  placeholder,
  onPress,
  invalid = false,
  style,
  children,
}: ReturnSectionItemProps) {
  const { t } = useTranslation();
  const isMissing = invalid && !children;
  useAnnounceMissingChoice(label, isMissing);
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      aria-invalid={isMissing}
      accessibilityHint={isMissing ? t('error.requiredField') : undefined}
      testID={appTestIDs.ReturnSectionItem.returnSectionItemContainer}
      style={[styles.section, style]}
    >
      <View style={styles.heading}>
        <Typography uppercase>{label}</Typography>
        {onPress ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}
      </View>
      {children ||
        (placeholder ? (
          <Typography style={invalid ? styles.missing : styles.placeholder}>
            {placeholder}
          </Typography>
        ) : null)}
    </Touchable>
  );
}

const styles = createStyles({
  section: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    gap: '$unit',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  heading: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  placeholder: { color: '$textColorDisabled' },
  missing: { color: '$textColorError' },
});
