import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type BarButtonProps = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
};

/** A text button at one end of a bar. Its touch area is as high as the bar. */
export const BarButton = ({ title, onPress, disabled = false, testID }: BarButtonProps) => (
  <Touchable
    disabled={disabled}
    hitSlop={BAR_MARGIN}
    onPress={onPress}
    testID={testID}
    style={styles.button}
  >
    <Typography size="sm" uppercase style={disabled && styles.disabled}>
      {title}
    </Typography>
  </Touchable>
);

const BAR_MARGIN = { top: 5, left: 4 };

const styles = createStyles({
  button: { height: '100%', justifyContent: 'center', paddingHorizontal: '$containerPadding' },
  disabled: { color: '$textColorSecondary' },
});
