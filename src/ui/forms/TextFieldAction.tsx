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
  /** Acts on touch-down: the touch may take the focus, and with it this button, away. */
  onPressIn: () => void;
  onPress: () => void;
};

/** Between the label and the input. */
const SPACE_ABOVE = { top: styleVariables.$unit };
/** Android's screen reader presses without touching down first. VoiceOver touches, and would offer this by its name. */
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
        // Keys clear the input without it: nothing to stop at on the way to the next field.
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
    // The input ends the field, however many lines the label takes.
    bottom: 0,
    right: 0,
    height: '$unit * 8',
    justifyContent: 'center',
  },
  clear: { width: '$unit * 8', alignItems: 'center' },
  toggle: { paddingHorizontal: '$unit * 2', alignItems: 'flex-end' },
});
