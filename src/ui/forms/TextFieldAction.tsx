import { Platform } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { Icon } from '../Icon';
import { ESvg } from '../icons/svgNames';
import { styleVariables } from '../styleVariables';
import { Touchable, type TouchableProps } from '../Touchable';
import { Typography } from '../Typography';

type TextFieldActionProps = Pick<TouchableProps, 'onFocus' | 'onBlur' | 'onLayout' | 'testID'> & {
  kind: 'clear' | 'show' | 'hide';
  /** Called when the touch begins. When the touch ends, this button may be gone already. */
  onPressIn: () => void;
  onPress: () => void;
};

/** Extends the touch target to the space between label and input. */
const SPACE_ABOVE = { top: styleVariables.$unit };
/** Only for Android, whose screen reader doesn't call `onPressIn`. */
const activate = Platform.OS === 'android' ? [{ name: 'activate' }] : undefined;

export function TextFieldAction({
  kind,
  onPressIn,
  onPress,
  testID,
  ...viewProps
}: TextFieldActionProps) {
  const { t } = useTranslation();
  const handlers = {
    ...viewProps,
    onPressIn,
    onPress,
    hitSlop: SPACE_ABOVE,
    accessibilityActions: activate,
    onAccessibilityAction: () => {
      onPressIn();
      onPress();
    },
  };
  if (kind === 'clear') {
    return (
      <Touchable
        // The Tab key skips this button: with a keyboard, the customer can delete the text without it.
        tabIndex={-1}
        accessibilityLabel={t('search.clear')}
        {...handlers}
        style={[styles.action, styles.clear]}
      >
        <Icon svg={ESvg.CLOSE} size="sm" testID={testID} />
      </Touchable>
    );
  }
  return (
    <Touchable {...handlers} testID={testID} style={[styles.action, styles.toggle]}>
      <Typography size="sm" uppercase>
        {t(kind === 'show' ? 'form.show' : 'form.hide')}
      </Typography>
    </Touchable>
  );
}

const styles = createStyles({
  action: {
    position: 'absolute',
    // The input is always at the bottom, however many lines the label has.
    bottom: 0,
    right: 0,
    height: '$unit * 8',
    justifyContent: 'center',
  },
  clear: { width: '$unit * 8', alignItems: 'center' },
  toggle: { paddingHorizontal: '$unit * 2', alignItems: 'flex-end' },
});
